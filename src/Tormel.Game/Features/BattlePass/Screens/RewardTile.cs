/*
 * A button for one reward that shows its state and lets the player claim it. The state is read
 * from the reward entity each time, and Refresh switches the lock, video sign, done mark and pulse
 * to match. A press claims a free reward at once, while an extra one goes through RewardOffer
 * first. After a successful claim the tile calls back to its owner, and the season screen then
 * refreshes all rows, this tile included.
 */
using SkiaSharp;
using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>One reward: still locked, ready to take, or taken. Those of the second track cost a short break.</summary>
sealed class RewardTile : UiButtonBase, IGround
{
    const float Radius = 46;
    /// <summary>
    /// Height of the edge that shows below the face, and how far the face sinks when pressed.
    /// </summary>
    const float Lip = 10;

    readonly SeasonColors colors;
    readonly BattlePassEntity reward;
    readonly UiIcon picture;
    readonly UiLabel text;
    readonly DoneMark taken = new(56);
    readonly UiIcon locked;
    readonly UiIcon video;
    readonly UiPulse pulse = new();
    readonly TappingFinger finger = new() { Active = false };
    /// <summary>
    /// Refresh runs often, so this is kept to plan the finger no more than once.
    /// </summary>
    ScheduledCall? pointing;

    bool IsExtra => reward.battlePassType.Value == BattlePassTrackType.Premium;

    RewardState State => reward.battlePassRewardState.Value;

    /// <summary>Keys begin at what can be taken.</summary>
    public override bool IsFirstChoice => State == RewardState.Claimable;

    /// <summary>A tile that was emptied has faded to the paper.</summary>
    public Color Ink => IsExtra && State != RewardState.Claimed ? colors.Look.ExtraInk : colors.Ink;
    public Color Ink2 => Ink;

    /// <param name="taken">Something about the season has changed.</param>
    public RewardTile(BattlePassEntity reward, SeasonColors colors, Action taken)
        : base("reward")
    {
        (this.reward, this.colors) = (reward, colors);
        // The text must not be empty, since its first character decides the layout: "50" is set
        // large on one line, while a word is set at 34 and may wrap.
        var face = BattlePassService.FaceOf(reward);
        picture = Kit.Icon(face.Picture, 100);
        // Words may need two lines, numbers don't.
        var isNumber = char.IsDigit(face.Text[0]);
        text = Kit.Text(face.Text, new(isNumber ? 50 : 34, FontWeight.Black, Tones.Ink));
        text.Wraps = !isNumber;
        locked = Kit.Icon("lock", 42, Tones.Ink);
        video = Kit.Icon("video", 60, Tones.Ink);
        // Here this.taken is the done mark; the bare name is the callback of the constructor,
        // which hides the field.
        var content = Kit.Row(picture, text.Growing(), locked, video, this.taken);
        content.Spacing = 12;
        content.Padding = new(22, 0, 20, 0);
        content.Fill();
        this.Put(content);
        pulse.Stop();
        Add(pulse);
        finger.Add(new OverlayTutorialFingerView());
        this.Put(finger.At(new(0.7f, 0.4f)));
        AddClickListener(_ => Press(taken));
        Refresh();
    }

    /// <summary>
    /// Also the last step of the constructor, as it touches the parts created there.
    /// </summary>
    public void Refresh()
    {
        var isOpen = State == RewardState.Claimable;
        taken.Active = State == RewardState.Claimed;
        locked.Active = State == RewardState.Locked;
        locked.Alpha = 0.45f;
        // Marks a reward that can be taken but asks for a video first. A free one that is ready
        // shows neither lock nor video.
        video.Active = isOpen && IsExtra;
        picture.Alpha = text.Alpha = State == RewardState.Claimed ? 0.5f : 1;
        pulse.Toggle(isOpen);
        Point();
        Redraw();
    }

    /// <summary>At the first prize that waits.</summary>
    void Point()
    {
        // The finger follows the target flag, which may have moved to another reward since the
        // last refresh.
        if (!reward.isBattlePassTutorialTarget)
        {
            pointing?.Cancel();
            finger.Active = false;
        }
        else
            pointing ??= Host.Current.Scope.After(
                reward.hasBattlePassTutorialTargetDelay
                    ? reward.battlePassTutorialTargetDelay.Value
                    : 0,
                ShowFinger,
                unscaled: true
            );
    }

    void ShowFinger()
    {
        // The delay counts once. With it removed, a tile built later for the same reward points
        // without waiting.
        if (reward.hasBattlePassTutorialTargetDelay)
            reward.RemoveBattlePassTutorialTargetDelay();
        // The call was planned in the host's scope and not in that of the screen, so the tile may
        // be gone by now.
        if (IsAlive)
            finger.Active = true;
    }

    void Press(Action taken)
    {
        // Locked and claimed tiles can still be pressed, but merely explain themselves.
        if (State != RewardState.Claimable)
        {
            Tooltip.Show(
                this,
                State == RewardState.Claimed
                    ? Localization.KeyBattlePassNotificationsAlreadyClaimed
                    : Localization.KeyBattlePassNotificationsEarnMoreTokens
            );
            return;
        }
        if (!IsExtra)
        {
            Take();
            return;
        }
        var season = BattlePassService.GetBattlePassFromRewardEntity(reward)!;
        // Take runs when the offer calls back, not when Ask returns. The level is reported
        // counting from one, as the row shows it.
        RewardOffer.Ask(
            this,
            new AdCallParameters(
                "battlepass",
                $"{season.battlePassConfig.Value.TrackingId}_premium",
                $"level_{reward.battlePassRewardLevel.Value + 1}"
            ),
            Take
        );

        void Take()
        {
            // A refused claim ends here, without sound or refresh.
            if (!BattlePassService.ClaimReward(new(reward, ScreenRect.Center, CanOpenPopup: true)))
                return;
            Sounds.Play(Sound.GoalComplete);
            // The screen may have closed during the offer. The reward is claimed even so; there is
            // just no tile left to report it.
            if (IsAlive)
                taken();
        }
    }

    protected override float Bleed => 48;

    protected override void Draw(SKCanvas canvas)
    {
        // The face is 10 lower than the tile to leave room for the edge. At rest it spans 0 to 158
        // of 168; with Sunk at 1 it spans 10 to 168 and hides the edge.
        var box = Shapes.Box(0, Lip * Sunk, Size.X, Size.Y - Lip);
        var isTaken = State == RewardState.Claimed;
        var face = IsExtra ? colors.Extra : colors.Tile;
        // A claimed tile moves 60 percent towards the paper and loses shadow and edge, so that it
        // lies flat.
        if (isTaken)
            face = Color.Lerp(face, colors.PaperTop, 0.6f);
        else
        {
            Shades.Draw(canvas, box, Radius, 10, 24, 0.16f);
            // The bottom stays put while the face sinks, so the tile seems pressed in rather than
            // moved.
            canvas.FillBox(
                box with
                {
                    Bottom = Size.Y,
                },
                Radius,
                IsExtra ? colors.ExtraLip : colors.Shade
            );
        }
        canvas.FillBox(box, Radius, Color.Lerp(face, Color.White, IsExtra ? 0.07f : 0), face);
        if (State == RewardState.Claimable)
            canvas.Outline(box.Inset(-6), Radius + 6, Tones.Sun.Now(), 9);
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }
}
