/*
 * Packs text as UTF-8, then gzip, then Base64, and unpacks it in the reverse order.
 */
using System.IO.Compression;
using System.Text;

namespace Pallmere.Shared.Json;

/// <summary>Compresses long documents so that they can be stored as a text in others.</summary>
public static class PallmereJsonCompress
{
    public static string CompressJson(string json)
    {
        var compressed = new MemoryStream();
        // The gzip stream has to be closed before the bytes are taken, because closing it writes
        // the last block and the checksum.
        using (var gzip = new GZipStream(compressed, CompressionLevel.Optimal))
            gzip.Write(Encoding.UTF8.GetBytes(json));
        return Convert.ToBase64String(compressed.ToArray());
    }

    public static string DecompressJson(string text)
    {
        using var gzip = new GZipStream(new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        var json = new MemoryStream();
        gzip.CopyTo(json);
        return Encoding.UTF8.GetString(json.ToArray());
    }
}
