/*
 * Hashes texts and bytes, and converts between hex, Base64 and plain text, with UTF-8 wherever a
 * text becomes bytes or the reverse.
 */
using System.Security.Cryptography;
using System.Text;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>
    /// CacheImage and LoadImageCache name their files by this, so another result would leave the
    /// pictures already kept unfound.
    /// </summary>
    public static string Md5Sum(string text) => Md5Sum(Encoding.UTF8.GetBytes(text));
    public static string Md5Sum(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <summary>Pairs of digits joined by ":", as certificates are written.</summary>
    public static string SHA1Sum(string text) => SHA1Sum(Encoding.UTF8.GetBytes(text));
    public static string SHA1Sum(byte[] bytes) => string.Join(':', SHA1.HashData(bytes).Select(part => part.ToString("x2")));

    public static string SHA256Sum(string rawData) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawData)));

    /// <summary>
    /// An odd number of digits, or a character that is no hex digit, throws a FormatException.
    /// </summary>
    public static byte[] BytesFromHexString(string hexString) => Convert.FromHexString(hexString);
    /// <summary>
    /// Takes the form with colons that SHA1Sum writes, too: "0a:ff" becomes "Cv8=".
    /// </summary>
    public static string HexStringToBase64(string hexString) => Convert.ToBase64String(BytesFromHexString(hexString.Replace(":", "")));

    public static string Base64Encode(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string Base64Encode(string inputText) => Base64Encode(Encoding.UTF8.GetBytes(inputText));
    /// <summary>
    /// Only for bytes that were UTF-8 text; others come back with replacement characters.
    /// </summary>
    public static string Base64Decode(string inputText) => Encoding.UTF8.GetString(Convert.FromBase64String(inputText));
}
