using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;

/// <summary>What the object is.</summary>
[Brisquell]
public sealed class ObjectIdComponent : IComponent
{
    [EntityIndex]
    public string Value;
}

[Brisquell, Event(Self)]
public sealed class ActivationCostComponent : IComponent
{
    public BrisquellCurrencyType Type;
    public int Value;
}

[Brisquell]
public sealed class LastActivatedComponent : IComponent
{
    public float Value;
}

[Brisquell, Cleanup(RemoveComponent, Order = 29)]
public sealed class ActivatedByWorkerComponent : IComponent;

[Brisquell, FlagPrefix("show"), Event(Self), Cleanup(RemoveComponent, Order = 13)]
public sealed class AnimatedActivationComponent : IComponent;

/// <summary>How many of the same lie on one cell.</summary>
[Brisquell, Event(Any), Event(Self)]
public sealed class StackSizeComponent : IComponent
{
    public int Value;
}

/// <summary>On its way to its cell.</summary>
[Brisquell, Event(Self), Event(Self, Removed)]
public sealed class FlyingComponent : IComponent;

/// <summary>The small panel above the object.</summary>
[Brisquell, Event(Self), Event(Self, Removed)]
public sealed class ContextUiComponent : IComponent
{
    public IContextUiView Value;
}

/// <summary>Makes the object's pictures flash.</summary>
[Brisquell]
public sealed class Flasher2DComponent : IComponent
{
    public Material[] InitialMaterials;
    public Element[] Flashers;
    public float LerpAmount;
    public float LerpLength;
}

/// <summary>What the object gives, tap by tap.</summary>
[Brisquell]
public sealed class LootDataComponent : IComponent
{
    public string[] Value;
}

/// <summary>The next thing that it gives.</summary>
[Brisquell]
public sealed class LootIndexComponent : IComponent
{
    public int Value;
}

[Brisquell, FlagPrefix("show")]
public sealed class SparkleComponent : IComponent;

[Brisquell]
public sealed class YellowSparkleComponent : IComponent;
