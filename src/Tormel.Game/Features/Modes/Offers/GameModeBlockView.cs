/*
 * Draws the attachment that marks a block as an invitation. Build picks colour and sign by asset
 * name, shakes the window once and takes the countdown from the linked entity, so the timer must
 * be on that entity before Build runs. OnUpdate then watches the countdown and switches to a
 * looping shake for its last part.
 */
namespace Tormel.Game.Features.Modes.Offers;

/// <summary>A little shop window in the colour of its mode. It shakes when it comes, and again before it goes.</summary>
[ViewAsset("mode-block-coloredblocks")]
[ViewAsset("mode-block-contagious")]
[ViewAsset("mode-block-letterblocks")]
[ViewAsset("mode-block-matchblocks")]
[ViewAsset("mode-block-pairmode")]
[ViewAsset("mode-block-pvpmode")]
sealed class GameModeBlockView : BlockAttachmentView
{
    /// <summary>Share of its time from which on it shakes without end.</summary>
    const float LastPart = 0.2f;

    static readonly Color hurry = Color.Hex(0xFF5550);

    ModelRenderer window = null!;
    CountdownTimer timer = null!;
    bool isHurrying;

    protected override float BlockSize => 0;

    protected override void Build()
    {
        var (color, sign) = LookOf(Name);
        window = Add("offer-block");
        window.Color = Color.Hex(color);
        window.Sign = new(sign, Color.White, 0.6f);
        Timeline.In(Scope).Then(Tweens.ShakeRotation(Node, 1, new(15)));
        timer = LinkedEntity.gameModeBlockTimer.Value;
        isHurrying = false;
    }

    protected override void OnUpdate()
    {
        // CountdownPercent is compared as the share still left: of 50 seconds, the last 10 are
        // hurried. A timer that isn't running changes nothing.
        if (isHurrying || timer.State != TimerState.Started || timer.CountdownPercent > LastPart)
            return;
        // Set before the loop starts, or each further update would add another endless shake.
        isHurrying = true;
        window.Flash = hurry.WithAlpha(0.45f);
        Timeline.In(Scope).Then(Tweens.ShakeRotation(Node, 0.6f, new(8), fade: false)).Loop();
    }

    /// <summary>
    /// The last arm serves mode-block-pvpmode and would also catch a name with no arm of its own.
    /// </summary>
    static (uint Color, string Sign) LookOf(string asset) =>
        asset switch
        {
            "mode-block-coloredblocks" => (0x7B57F5, "icon:skins"),
            "mode-block-contagious" => (0xFF5550, "icon:flame"),
            "mode-block-letterblocks" => (0x12B886, "AB"),
            "mode-block-matchblocks" => (0xFFA41B, "icon:triple"),
            "mode-block-pairmode" => (0xF2549B, "icon:cards"),
            _ => (0x1C93FF, "icon:flag"),
        };
}
