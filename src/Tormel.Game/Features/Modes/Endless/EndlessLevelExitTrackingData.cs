namespace Tormel.Game.Features.Modes.Endless;

/// <summary>What happened since the player entered the endless mode.</summary>
public sealed class EndlessLevelExitTrackingData
{
    public int LayersClear { get; set; }
    public int MovesUsed { get; set; }
    public int PowerUpsUsed { get; set; }
    public int RanksComplete { get; set; }
}
