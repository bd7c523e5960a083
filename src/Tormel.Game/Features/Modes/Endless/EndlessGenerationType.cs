namespace Tormel.Game.Features.Modes.Endless;

/// <summary>Which way the blocks of a layer point.</summary>
public enum EndlessGenerationType
{
    FacingOutwards = 0,
    SideBased = 1,
}
