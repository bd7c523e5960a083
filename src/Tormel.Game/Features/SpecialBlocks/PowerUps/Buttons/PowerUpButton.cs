using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Buttons;

/// <summary>The button of a tool: takes it, puts it back, or gets a new one when there is none left.</summary>
sealed class PowerUpButton : ToolButton
{
    readonly Tool tool;
    readonly Saved<int> seen;
    readonly ToolHop hopping = new() { Order = int.MaxValue };
    State? shown;
    bool isKnown;

    static GameContext Game => Contexts.sharedInstance.game;

    static int Won => LevelService.GetCompleteNormalLevelCount();

    public PowerUpButton(Tool tool)
        : base(tool.Icon)
    {
        this.tool = tool;
        seen = new($"{tool.Type.ToString().ToUpperInvariant()}_TUTORIAL_SEEN", 0);
        Active = false;
        Icon.Add(hopping);
        hopping.Stop();
        AddClickListener(_ => Press());
        RefreshToolButtonsSystem.Add(this);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        RefreshToolButtonsSystem.Remove(this);
    }

    bool IsThere =>
        tool.Rules is { Enabled: true, MinLevel: >= 0 and var first }
        && Won >= first - 1
        && (Won >= first || seen.Value != 0 || HasFewBlocks)
        && !Game.isLevelComplete
        && !Game.isLevelFailed;

    /// <summary>The player has never used it, and could do so now.</summary>
    bool IsNew =>
        tool is { LastUsed: null, IsInHand: false, IsAtWork: false } && Game.isPowerUpsAvailable;

    public bool IsToBeTaught =>
        Active && Won == tool.Rules.MinLevel - 1 && seen.Value == 0 && HasFewBlocks;

    /// <summary>On the level that brings it a tool may wait for the end of the pile.</summary>
    bool HasFewBlocks => BlockService.BlockGroup.Count <= tool.Rules.MostBlocksToTeach;

    /// <summary>Shows what has changed since the last frame.</summary>
    public void Refresh()
    {
        var isThere = IsThere;
        if (Active != isThere)
            Active = isThere;
        if (!isThere)
            return;
        if (!isKnown)
            PowerupService.SetKnown(tool.Type);
        isKnown = true;
        Rest = tool.Rest;
        var now = new State(
            PowerupService.GetAmount(tool.Type),
            tool.IsInHand,
            tool.Rules.Price <= CurrencyService.GetGoldCurrencyBalance()
        );
        if (now != shown)
            Show(now);
        if (hopping.Active != IsNew)
            hopping.Toggle(IsNew);
        if (IsToBeTaught && tool.Rules.MostBlocksToTeach < int.MaxValue)
            RefreshToolButtonsSystem.Lesson?.Ask();
    }

    void Show(State state)
    {
        shown = state;
        IsSelected = state.IsInHand;
        Count = state.IsInHand ? null : state.Amount;
        // A price and a break take the same place.
        if (state.Amount > 0)
            Price = null;
        else if (state.CanBuy)
            Price = tool.Rules.Price;
        else if (tool.Rules.BreakGives > 0)
            Break = tool.Rules.BreakGives;
        else
            Price = tool.Rules.Price;
    }

    /// <summary>Its first use is shown on the level that brings it.</summary>
    public void Teach()
    {
        if (!tool.Teach(this, () => seen.Value = 1))
            seen.Value = 1;
    }

    void Press()
    {
        if (!IsThere || tool.Rest > 0 || tool.IsAtWork)
            return;
        var wasInHand = tool.IsInHand;
        PowerupService.CancelPowerUpRequest();
        if (wasInHand)
            return;
        if (PowerupService.GetAmount(tool.Type) > 0)
            tool.Take();
        else if (
            tool.Rules.Price is not { } price
            || !CurrencyService.Buy(price, $"buy_{tool.LogName}", () => GetOne)
        )
            Watch();
    }

    void GetOne()
    {
        PowerupService.TrackPowerUpReceived(tool.Type, 1, 1, "extra_booster_coins");
        PowerupService.AddPowerUps(tool.Type, 1);
        tool.Take();
    }

    void Watch()
    {
        var amount = tool.Rules.BreakGives;
        if (amount < 1)
            return;
        RewardOffer.Ask(
            this,
            new AdCallParameters("", $"ad_buy_{tool.LogName}", $"{amount}_{tool.LogName}"),
            () =>
            {
                PowerupService.TrackPowerUpReceived(tool.Type, amount, 1, "extra_booster");
                PowerupService.AddPowerUps(tool.Type, amount);
                if (IsThere)
                    tool.Take();
            }
        );
    }

    readonly record struct State(int Amount, bool IsInHand, bool CanBuy);
}
