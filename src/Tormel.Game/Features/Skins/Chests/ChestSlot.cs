using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Chests;

/// <summary>One chest, and what was in it.</summary>
sealed class ChestSlot : Column
{
    const float ChestSize = 250;

    readonly Scope scope;
    readonly UiButton chest;
    readonly UiIcon picture = Icon("chest", ChestSize);
    readonly UiLabel prize = Text("", new(44, FontWeight.Black, Tones.Ink), TextAlign.Center);
    readonly UiButton video;

    public bool IsOpen { get; private set; }

    /// <summary>Where its coins fly from.</summary>
    public Vector2 Middle => picture.ScreenRect.Center;

    public ChestSlot(Scope scope, int index, Action<int> open)
    {
        this.scope = scope;
        chest = Button(() => open(index), UiButtonStyle.Light, picture).Sized(ChestSize, ChestSize);
        picture.Add(new UiNotification());
        video = Button(
            () =>
                RewardOffer.Ask(video!, new AdCallParameters("skin", "chest_open"), () =>
                    open(index)
                ),
            UiButtonStyle.Violet,
            Icon("video", 52)
        );
        Spacing = 18;
        // The place of the button is kept for what was won.
        var foot = new Element("foot").Sized(ChestSize, 92);
        foot.Put(prize.Sized(ChestSize, 92).At(new(0.5f)), video.Sized(180, 92).At(new(0.5f)));
        this.Put(chest, foot);
        video.Active = false;
    }

    /// <summary>The first one was free; from now on a closed chest opens for a break only.</summary>
    public void AskForBreak()
    {
        chest.IsInteractable = false;
        video.Active = !IsOpen;
    }

    public void Open(string what, string name)
    {
        IsOpen = true;
        picture.Get<UiNotification>()!.Stop();
        picture.Sprite = what;
        prize.LocalizeTextKey = name;
        Sounds.Play(Sound.GiftOpen);
        Timeline
            .In(scope)
            .Then(Tweens.PunchScale(picture, new(0.25f, 0.25f, 0), 0.6f, 6))
            .Unscaled = true;
    }
}
