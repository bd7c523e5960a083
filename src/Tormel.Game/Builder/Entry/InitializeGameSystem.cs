using Tormel.Game.Base.Tuning;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Entry;

/// <summary>Chooses the rules that are in use and opens the board's view.</summary>
sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    readonly IBrisquellBalancingTestConfig rules = Configs.BrisquellBalancingTest;

    public void Initialize()
    {
        RandomService.Game = new RandomService(RandomService.App.Int());
        Use<IBrisquellConfig>(rules.MainConfigs);
        Use<IBrisquellLootConfig>(rules.LootConfigs);
        contexts.brisquell.isBrisquellUsingCvCurrency = rules.UsingCvCurrency.GetAtIndexClamped(
            rules.Version
        );
        contexts.brisquell.Show<BoardView>();
        contexts.brisquell.Show<BuilderHud>();
    }

    void Use<T>(string[] files)
    {
        if (files.GetAtIndexClamped(rules.Version) is { Length: > 0 } file)
            ConfigCatalog.Instance.OverrideConfig<T>(ConfigCatalog.Load<T>(file));
    }

    public void TearDown()
    {
        if (rules.MainConfigs.Any(static file => file.Length > 0))
            ConfigCatalog.Instance.RemoveConfig<IBrisquellConfig>();
        if (rules.LootConfigs.Any(static file => file.Length > 0))
            ConfigCatalog.Instance.RemoveConfig<IBrisquellLootConfig>();
    }
}
