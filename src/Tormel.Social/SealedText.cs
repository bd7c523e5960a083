using System.Security.Cryptography;
using System.Text;

namespace Tormel.Social;

/// <summary>Text that says nothing to who doesn't know the secret, and that nobody else can change or move.</summary>
static class SealedText
{
    const int KeySize = 32;

    static readonly int nonceSize = AesGcm.NonceByteSizes.MaxSize;
    static readonly int tagSize = AesGcm.TagByteSizes.MaxSize;

    /// <param name="place">Where it is kept; it can't be opened anywhere else.</param>
    public static string Close(ReadOnlySpan<byte> content, string secret, string place)
    {
        var whole = new byte[nonceSize + tagSize + content.Length];
        var (nonce, tag, closed) = Parts(whole);
        RandomNumberGenerator.Fill(nonce.Span);
        using var cipher = Cipher(secret);
        cipher.Encrypt(nonce.Span, content, closed.Span, tag.Span, Encoding.UTF8.GetBytes(place));
        return Convert.ToBase64String(whole);
    }

    /// <exception cref="CryptographicException">It was closed with another secret or place, or is damaged.</exception>
    /// <exception cref="FormatException">It is no such text.</exception>
    public static byte[] Open(string text, string secret, string place)
    {
        var whole = Convert.FromBase64String(text);
        if (whole.Length < nonceSize + tagSize)
            throw new FormatException("The text is too short.");
        var (nonce, tag, closed) = Parts(whole);
        var content = new byte[closed.Length];
        using var cipher = Cipher(secret);
        cipher.Decrypt(nonce.Span, closed.Span, tag.Span, content, Encoding.UTF8.GetBytes(place));
        return content;
    }

    static (Memory<byte> Nonce, Memory<byte> Tag, Memory<byte> Closed) Parts(byte[] whole) =>
        (
            whole.AsMemory(0, nonceSize),
            whole.AsMemory(nonceSize, tagSize),
            whole.AsMemory(nonceSize + tagSize)
        );

    static AesGcm Cipher(string secret) =>
        new(
            HKDF.DeriveKey(
                HashAlgorithmName.SHA256,
                Encoding.UTF8.GetBytes(secret),
                KeySize,
                info: "kept records"u8.ToArray()
            ),
            tagSize
        );
}
