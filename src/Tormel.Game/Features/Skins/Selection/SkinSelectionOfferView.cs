using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>A skin that can be had here and now, by a button on its cell.</summary>
abstract class SkinSelectionOfferView : SkinSelectionBase
{
    protected UiButton BuyButton { get; }

    protected SkinSelectionOfferView(
        Scope scope,
        GameEntity skin,
        params ReadOnlySpan<Element> face
    )
        : base(scope, skin)
    {
        BuyButton = Kit.Button(OnClicked, UiButtonStyle.Sun, face).Sized(220, 84);
        Face.Put(BuyButton.At(new(0.5f, 0), y: 124));
    }

    /// <summary>It could be taken now.</summary>
    protected virtual bool IsOffered => true;

    /// <summary>The player wants it, and doesn't have it yet.</summary>
    protected abstract void Take();

    protected override void OnClicked()
    {
        if (IsUnlocked || !IsOffered)
            base.OnClicked();
        else
            Take();
    }

    protected override void UpdateUnlocked()
    {
        base.UpdateUnlocked();
        UpdateOffer();
    }

    protected void UpdateOffer()
    {
        BuyButton.Active = !IsUnlocked && IsOffered;
        Lock.Active = !IsUnlocked && !IsOffered;
    }

    /// <summary>A short break, and the skin is the player's.</summary>
    protected void TakeForBreak(string location) =>
        RewardOffer.Ask(BuyButton, new AdCallParameters("skin", location), () =>
        {
            if (IsUnlocked)
                return;
            SkinService.Unlock(Skin);
            Skin.isSkinSeen = true;
            if (IsAlive)
                Celebrate();
        });
}
