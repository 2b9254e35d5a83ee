/** Tests draw no documents. */
export const PdfView = () => null;
