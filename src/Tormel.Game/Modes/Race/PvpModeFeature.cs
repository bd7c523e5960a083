namespace Tormel.Game.Modes.Race;

/// <summary>Who clears the same pile first?</summary>
sealed class PvpModeFeature : Feature
{
    public PvpModeFeature(Contexts contexts) { }
}
