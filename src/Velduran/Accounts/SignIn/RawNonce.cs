using System.Security.Cryptography;

namespace Velduran;

/// <summary>Ties a provider's proof to one sign-in: the provider gets the digest, the authentication service the text.</summary>
static class RawNonce
{
    const string Alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    public static string GenerateRandomString(int length) =>
        length < 1 ? throw new ArgumentException("Expected nonce to have positive length") : RandomNumberGenerator.GetString(Alphabet, length);

    public static string GenerateSHA256NonceFromRawNonce(string rawNonce) => MyUtils.SHA256Sum(rawNonce);
}
