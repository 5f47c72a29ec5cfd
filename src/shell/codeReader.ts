import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill'
// It comes with the package above, always in the version that fits.
import decoder from 'zxing-wasm/reader/zxing_reader.wasm?url'

// By itself the package would ask a server abroad for it.
prepareZXingModule({ overrides: { locateFile: () => decoder } })

export { BarcodeDetector }
