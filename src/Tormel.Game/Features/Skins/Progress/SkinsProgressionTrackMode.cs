namespace Tormel.Game.Features.Skins.Progress;

/// <summary>How the track goes on behind its last prize.</summary>
public static class SkinsProgressionTrackMode
{
    /// <summary>It moves along with the player.</summary>
    public const int Continuous = 0;

    /// <summary>The player goes through it and begins again.</summary>
    public const int Sets = 1;
}
