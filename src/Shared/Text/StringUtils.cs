using System.Security.Cryptography;
using System.Text;

namespace Shared.Utils;

public static class StringUtils
{
    /// <summary>Cuts a text that is too long and adds the appendix.</summary>
    [return: NotNullIfNotNull(nameof(value))]
    public static string? Truncate(string? value, int maxLength, string appendix = "") =>
        string.IsNullOrEmpty(value) || value.Length <= maxLength ? value : value[..maxLength] + appendix;

    public static string Random() => Guid.NewGuid().ToString();

    /// <summary>Hashes a text, for names and comparisons only. It can't keep a secret.</summary>
    [SuppressMessage("Security", "CA5351", Justification = "Other systems compare this sum.")]
    public static string CreateMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>The text before the character, or an empty text if the character is missing.</summary>
    public static string GetUntil(string? text, char stopAt)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        return text[..Math.Max(text.IndexOf(stopAt), 0)];
    }
}
