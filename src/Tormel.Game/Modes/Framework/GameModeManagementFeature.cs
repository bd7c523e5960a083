namespace Tormel.Game.Modes.Framework;

/// <summary>Begins and ends the modes, and offers them along the way.</summary>
sealed class GameModeManagementFeature : Feature
{
    public GameModeManagementFeature(Contexts contexts) { }
}
