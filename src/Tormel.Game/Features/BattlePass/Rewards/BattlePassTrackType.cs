namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Saved keys hold the number.</summary>
public enum BattlePassTrackType
{
    Free = 0,
    Premium = 1,
}
