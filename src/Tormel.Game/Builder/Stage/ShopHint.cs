using Tormel.Game.Base.Ui.Fingers;

namespace Tormel.Game.Builder.Stage;

/// <summary>A finger on the shop on the level that opens it, until the player has been there.</summary>
sealed class ShopHint : Element
{
    readonly Contexts contexts;
    readonly TappingFinger finger = new();

    public ShopHint(Contexts contexts, Scope scope)
        : base("shop hint")
    {
        this.contexts = contexts;
        SizeDelta = Vector2.Zero;
        this.Put(finger.At(new(0.5f)));
        finger.Tap(Timeline.In(scope).Loop());
        Add(new Refreshing(Refresh));
    }

    void Refresh() =>
        finger.Active =
            contexts.brisquell is { isBrisquellStoreSeen: false, hasLoadedBoard: true } builder
            && builder.playerLevel.Value == Configs.Brisquell.ShopMenuUnlockLevel
            && !contexts.brisquellTutorial.hasCurrentState;
}
