namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Coins for each level of a mode.</summary>
public sealed record IncomeConfig(int BaseIncomePerLevel) : IGameModeModuleConfig
{
    public void Init(Contexts contexts) => contexts.gameMode.ReplaceIncomeConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasIncomeConfig)
            contexts.gameMode.RemoveIncomeConfig();
    }
}
