namespace Tormel.Game.Features.Modes.Endless;

/// <summary>How the clearing of a whole layer is earned.</summary>
public enum EndlessLayerClearType
{
    Disabled = -1,
    Progress = 0,
    Rewarded = 1,
    Currency = 2,
}
