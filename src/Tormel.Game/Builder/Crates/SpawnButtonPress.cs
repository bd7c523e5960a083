using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stamina;

namespace Tormel.Game.Builder.Crates;

/// <summary>The crate button: a crate for some coins, or for stamina on the board of an event.</summary>
sealed class SpawnButtonPress(Contexts contexts)
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void Press(BrisquellEntity button)
    {
        if (!contexts.Allows(InputState.SpawnButton))
            return;
        button.showAnimatedActivation = true;
        var cost = button.activationCost;
        if (!builder.CanAfford(cost.Type, cost.Value))
            TellOfMissing(cost.Type);
        else
        {
            if (GridService.TryGetEmptyGridPositionInCrateRow(builder, out var cell))
                Spawn(cost, cell);
            else
                TellOfMissingSpace(contexts);
            ShowCrates();
        }
        Sounds.Play(Configs.BrisquellEffects.RedButtonPressAudio);
    }

    /// <summary>A surprise crate is free: it has its price later.</summary>
    void Spawn(ActivationCostComponent cost, Vector2Int cell)
    {
        var options = builder.currentSpawnChestOptions;
        var isSurprise = RvCrateService.IsRvSpawn(contexts);
        var id = isSurprise ? options.Rv : options.Standard.GetRandomObjectId();
        if (id == null || BoardGenerator.CreateBoardObject(contexts, id, cell) is not { } crate)
            return;
        RvCrateService.AdjustSpawn(contexts, crate, isSurprise);
        if (!isSurprise && cost.Value > 0)
        {
            builder.SpendCurrency(cost.Type, "spawn_button", "", cost.Value, sound: false);
            BoardEffects.Stage?.Spend(cost.Value);
        }
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        FlasherService.UseFlash2D(crate);
    }

    /// <summary>They stand at the foot of the board, which the player may have moved out of sight.</summary>
    void ShowCrates()
    {
        var scroll = builder.cameraScroll.Value;
        if (scroll > 0)
            BoardCamera.Glide(builder, -scroll);
    }

    void TellOfMissing(BrisquellCurrencyType type)
    {
        if (type == BrisquellCurrencyType.Stamina)
            builder.Open<StaminaRefillPopup>();
        else if (type == BrisquellCurrencyType.SoftCurrency)
            FloatingTextExtension.ShowFloatingText(
                contexts,
                Localization.KeyBrisquellFloatingTextNotEnoughCoins,
                vibrate: true
            );
        // Who still holds the button need not hear it again and again.
        builder.Deselect();
    }

    /// <summary>Workers don't complain.</summary>
    public static void TellOfMissingSpace(Contexts contexts)
    {
        if (!contexts.brisquell.hasActivateWorkersBoost)
            FloatingTextExtension.ShowFloatingText(
                contexts,
                Localization.KeyBrisquellFloatingTextOutOfSpace,
                vibrate: true
            );
    }
}
