import { expect, test } from 'vitest'
import { brokerUrl } from './brokerUrl'

test.each([
  ['', 'http://127.0.0.1:8080', 'ws://127.0.0.1:8080/mqtt'],
  ['', 'https://app.example.com', 'wss://app.example.com/mqtt'],
  ['mq.example.com/mqtt', 'http://app.example.com', 'wss://mq.example.com/mqtt'],
  ['wss://mq.example.com/mqtt', 'https://app.example.com', 'wss://mq.example.com/mqtt'],
  ['https://mq.example.com/mqtt', 'https://app.example.com', 'wss://mq.example.com/mqtt'],
  ['ws://127.0.0.1:9001/mqtt', 'http://127.0.0.1:8080', 'ws://127.0.0.1:9001/mqtt'],
])('the broker "%s" of a page on %s is at %s', (given, page, url) => {
  expect(brokerUrl(given, new URL(page) as unknown as Location)).toBe(url)
})
