using Tormel.Game.App.Systems;

namespace Tormel.Game.BattlePass;

/// <summary>The season pass: tokens, levels and two tracks of prizes.</summary>
sealed class TormelBattlePassFeature : Feature
{
    public TormelBattlePassFeature(Contexts contexts) =>
        Add(
            new ContextFeature(
                new BattlePassEventSystems(contexts),
                new BattlePassCleanupSystems(contexts)
            )
        );
}
