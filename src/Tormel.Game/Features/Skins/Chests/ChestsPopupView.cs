using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Chests;

/// <summary>
/// Three chests after a level. The first one opens for nothing, each further one for a short break; one of them holds the
/// next chest skin, the others coins.
/// </summary>
[ViewAsset("ChestsPopup")]
public sealed class ChestsPopupView : Popup
{
    const int Chests = 3;
    const float SwapTime = 0.3f;
    const string LevelEnd = "Tormel LevelCompletePopup";

    readonly List<ChestSlot> slots = [];
    UiLabel hint = null!;
    UiButton goOn = null!;
    int? bestReward;

    static SkinData? NextSkin =>
        SkinService.GetLockedSkins(SkinUnlockType.Chest) is [var skin, ..] ? skin : null;

    protected override void Build()
    {
        ShowCoins();
        bestReward = null;
        if (NextSkin is { } skin)
        {
            bestReward = RandomService.View.Int(0, Chests);
            Add(Title(Localization.KeyChestsBestReward), Icon(SkinPicture.Of(skin), 220));
        }
        slots.Clear();
        for (var i = 0; i < Chests; i++)
            slots.Add(new(Scope, i, OpenChest));
        var row = Row([.. slots]);
        row.Spacing = 16;
        goOn = WayBack = MainButton(Localization.KeyChestsContinueLabel, Continue);
        hint = Title(Localization.KeyChestsInfoLabel);
        // One chest is a gift that nobody leaves behind: the way on takes the place of the hint once it is open.
        (goOn.IsEnabled, goOn.Alpha, hint.Alpha) = (false, 0, 1);
        var foot = new Element("foot").Sized(720, 172);
        foot.Put(hint.At(new(0.5f)), goOn.At(new(0.5f)));
        Add(row, foot);
    }

    void OpenChest(int index)
    {
        var slot = slots[index];
        if (slot.IsOpen)
            return;
        if (index == bestReward && NextSkin is { } skin)
        {
            var entity = Contexts.game.GetEntityWithSkinId(skin.Id)!;
            SkinService.Unlock(entity);
            entity.isSkinSeen = true;
            slot.Open(SkinPicture.Of(skin), skin.LocalizedName);
        }
        else
        {
            var (least, end) = (Configs.Skin.ChestMinCurrency, Configs.Skin.ChestMaxCurrency);
            var coins = end > least ? RandomService.Game.Int(least, end) : least;
            CurrencyService.Pay(coins, "chest", slot.Middle, $"chest_{index + 1}");
            slot.Open("coins", $"+{Grouped(coins)}");
        }
        if (!goOn.IsEnabled)
            Timeline
                .In(Scope)
                .Then(Tweens.Alpha(goOn, 1, SwapTime))
                .With(Tweens.Alpha(hint, 0, SwapTime));
        goOn.IsEnabled = true;
        foreach (var other in slots)
            other.AskForBreak();
    }

    void Continue()
    {
        Contexts.game.CreateGamePopup(LevelEnd);
        Close();
    }

    protected override void Skip() => Contexts.game.CreateGamePopup(LevelEnd);
}
