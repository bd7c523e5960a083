namespace Tormel.Game.Modes.Endless;

/// <summary>Which way the blocks of a layer point.</summary>
public enum EndlessGenerationType
{
    FacingOutwards = 0,
    SideBased = 1,
}
