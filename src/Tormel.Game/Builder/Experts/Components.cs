using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Store;

/// <summary>Experts that the player owns.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class ExpertCollectionComponent : IComponent
{
    public List<ExpertRoasterData> Value;
}

/// <summary>Experts at work, with an empty entry for each free place.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class ExpertRoasterComponent : IComponent
{
    public List<ExpertRoasterData> Value;
}

/// <summary>Experts that were just won.</summary>
[Brisquell]
public sealed class ExpertLootComponent : IComponent
{
    public List<ExpertRoasterData> Value;
}

[Brisquell]
public sealed class SelectedExpertIndexComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique]
public sealed class ExpertChanceToDoubleStackItemsComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class ExpertChanceToInstantStackItemsComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class ExpertChanceToSpawnFreeDupeComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class ExpertChanceToSpawnHigherLevelItemComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class ExpertEvolutionXpMultiplierComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class ExpertSoftCurrencyMultiplierComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class RewardedVideoExpertsOfferClaimedComponent : IComponent;

[Brisquell, Cleanup(DestroyEntity, Order = 32)]
public sealed class RequestExpertOfferPurchaseComponent : IComponent
{
    public ShopExpertOptionData Value;
}
