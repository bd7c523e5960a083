/*
 * Builds an HS256 JSON Web Token: header and claims are each Base64Url-encoded, joined by a dot,
 * and signed with HMAC-SHA256 under the game's secret.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tormel.Social.Chat;

/// <summary>The ticket that lets the player into the chat.</summary>
public static class JwtHelper
{
    /// <summary>
    /// 360 days, or 31,104,000 seconds, which fits an int; the sum with now is done in long.
    /// </summary>
    const int ValidSeconds = 360 * 24 * 60 * 60;
    const string Header = """{"alg":"HS256","typ":"JWT"}""";

    /// <param name="now">Seconds since 1970.</param>
    public static string GenerateJwtToken(
        string kestruneId,
        string gameId,
        string gameSecret,
        long now
    )
    {
        var claims = JsonSerializer.Serialize(
            new
            {
                sub = kestruneId,
                iss = gameId,
                iat = now,
                exp = now + ValidSeconds,
            },
            SocialJson.ChatOptions
        );
        // The signature covers exactly this text, so the result must start with the same string.
        var signed =
            $"{Encode(Encoding.UTF8.GetBytes(Header))}.{Encode(Encoding.UTF8.GetBytes(claims))}";
        var signature = HMACSHA256.HashData(
            Encoding.UTF8.GetBytes(gameSecret),
            Encoding.UTF8.GetBytes(signed)
        );
        return $"{signed}.{Encode(signature)}";
    }

    static string Encode(byte[] bytes) => Base64Url.EncodeToString(bytes);
}
