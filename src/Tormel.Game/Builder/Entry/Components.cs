/// <summary>Main-track levels that open the worlds.</summary>
[Unique]
public sealed class RemoteWorldUnlockLevelsComponent : IComponent
{
    public int[] Value;
}

namespace Brisquell
{
    /// <summary>Coins that the puzzle pays for one crate.</summary>
    [Unique]
    public sealed class CoinsPerSpawnComponent : IComponent
    {
        public int Value;
    }

    /// <summary>The player may enter the builder.</summary>
    [App, Unique, Event(Any), Event(Any, Removed)]
    public sealed class GameAvailableComponent : IComponent;

    /// <summary>The player has been in the builder.</summary>
    [App, Unique, Event(Any), Event(Any, Removed), Saved("BrisquellIdle.SeenByPlayer")]
    public sealed class SeenByPlayerComponent : IComponent;

    [Brisquell]
    public sealed class OpenGameRequestComponent : IComponent;

    [Brisquell, Unique]
    public sealed class QuittingComponent : IComponent;
}
