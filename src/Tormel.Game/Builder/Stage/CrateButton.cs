using Tormel.Engine.Input;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Stage;

/// <summary>The big red button that brings crates. Holding it brings one after another; things can be thrown away on it.</summary>
sealed class CrateButton : UiButton, IFocusable
{
    readonly Contexts contexts;
    readonly Picture crate = new() { SizeDelta = new(470) };
    readonly PriceTag price = new();
    readonly UiIcon bin = new("trash", 120, Tones.White);
    readonly Group<BrisquellEntity> buttons;
    readonly Group<BrisquellEntity> deletable;
    bool hasBrought;
    bool wasHeld;
    bool isYellow;
    readonly PointerEvent press = new();
    bool isHeldByKey;
    string shownCrate = "";

    public CrateButton(Contexts contexts)
    {
        this.contexts = contexts;
        buttons = contexts.brisquell.GetGroup(BrisquellMatcher.SpawnButton);
        deletable = contexts.brisquell.GetGroup(BrisquellMatcher.DeleteObject);
        Name = "crate button";
        Style = UiButtonStyle.Coral with { Sound = Sound.None };
        Radius = 60;
        SizeDelta = SpawnButton.Area.Size;
        this.At(Vector2.Zero, SpawnButton.Area.Center.X, SpawnButton.Area.Center.Y);
        this.Put(crate.At(new(0.5f), y: 94), price.At(new(0.5f, 0.19f)), bin.At(new(0.5f)));
        AddClickListener(_ => Tap());
    }

    BrisquellEntity? Entity => buttons.TryGetSingleEntity(out var entity) ? entity : null;

    public void Refresh()
    {
        if (Entity is not { hasActivationCost: true } entity)
            return;
        hasBrought |= HoldSystem.HasActivated(entity);
        wasHeld = false;
        // Something has opened meanwhile.
        if (isHeldByKey && Host.Current.Interface.Focus.Current != this)
            LetGo();
        var isBin = deletable.Count > 0;
        (bin.Active, crate.Active) = (isBin, !isBin);
        var cost = entity.activationCost;
        ShowKind(costsStamina: cost is { Type: BrisquellCurrencyType.Stamina, Value: > 0 });
        price.Active = !isBin && cost.Value > 0;
        if (price.Active)
            price.Show(contexts.brisquell.GetCurrencyConfig(cost.Type).Icon ?? "", cost.Value);
        crate.Alpha = contexts.brisquell.CanAfford(cost.Type, cost.Value) ? 1 : 0.5f;
        if (contexts.brisquell.hasCurrentSpawnChestOptions)
            ShowCrate(contexts.brisquell.currentSpawnChestOptions.Standard.Weights[0].ObjectId);
    }

    /// <summary>Yellow on the boards of events.</summary>
    void ShowKind(bool costsStamina)
    {
        if (costsStamina == isYellow)
            return;
        isYellow = costsStamina;
        Style = (isYellow ? UiButtonStyle.Sun : UiButtonStyle.Coral) with { Sound = Sound.None };
    }

    void ShowCrate(string id)
    {
        if (id == shownCrate)
            return;
        shownCrate = id;
        crate.Sprite = "builder/" + id;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        hasBrought = false;
        contexts.brisquell.Deselect();
        if (Entity is { } entity && contexts.Allows(InputState.SpawnButton))
            entity.isInputSelected = true;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        // A press that has brought crates is no tap, whatever has ended it.
        wasHeld = hasBrought;
        contexts.brisquell.Deselect();
    }

    /// <summary>A key holds it like a finger.</summary>
    bool IFocusable.OnKeys(Keyboard keyboard)
    {
        if (keyboard.Pressed(Key.Enter) || keyboard.Pressed(Key.Space))
        {
            isHeldByKey = true;
            OnPointerDown(press);
        }
        else if (isHeldByKey && !keyboard.Held(Key.Enter) && !keyboard.Held(Key.Space))
        {
            LetGo();
            OnPointerClick(press);
        }
        return isHeldByKey;
    }

    void LetGo()
    {
        isHeldByKey = false;
        OnPointerUp(press);
    }

    void Tap()
    {
        if (!wasHeld && Entity is { } entity)
            entity.isActivatedBoardObject = true;
    }
}
