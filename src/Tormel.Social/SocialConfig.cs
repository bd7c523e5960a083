namespace Tormel.Social;

public enum KestruneEnvironment
{
    Development = 0,
    Production = 1,
}

/// <summary>Which of the two servers the client talks to.</summary>
public sealed record SocialConfig(KestruneEnvironment KestruneEnvironment);
