/*
 * Shows one board on the world map as an island with its wonder, a sign below and, if it can be
 * played, a button over it all. The constructor settles whether it is open or done, and Draw
 * paints the ground to match. Prepare is meant to run before the map opens, Welcome once on a
 * station whose way has just opened.
 */
using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>A board on the map: its wonder on a small island, and how far the player has come there.</summary>
sealed class BoardStation : Element
{
    const float SignTime = 0.6f;

    readonly bool isNight;
    readonly bool isOpen;
    readonly LightRays rays = new(380);
    readonly Badge newBadge = new(Localization.KeyBuilderWorldNew, 120);

    protected override float Bleed => 80;

    /// <param name="isNew">The way here has just opened.</param>
    public BoardStation(Contexts contexts, BoardMapData board, bool isNew, Action choose)
        : base("station")
    {
        SizeDelta = new(400, 270);
        isNight = board.IsNight;
        // A new station counts as open from the outset, even if the board itself isn't unlocked
        // yet.
        isOpen = board.IsBoardUnlocked() || isNew;
        var isDone = board.GetOrderStatus(contexts) == OrderStatus.Collected;
        // The board must have a quest: its target decides which wonder stands here.
        var wonder = contexts.brisquell.configMap.BoardObjectConfigs[board.Quest!.TargetId];
        var toy = new Picture(wonder.Picture) { SizeDelta = new(440), Alpha = isOpen ? 1 : 0.3f };
        this.Put(
            rays.At(new(0.5f, 0.7f)),
            toy.At(new(0.5f, 0.58f), y: 96),
            Sign(board, isDone).At(new(0.5f, 0), y: -34),
            newBadge.At(new(0.5f, 1), y: 150)
        );
        // Flat at first, so the badge can't be seen until Welcome scales it up.
        newBadge.LocalScale = new(0, 0, 1);
        // Closed and finished boards get no button, so choose is never called for them.
        if (!isOpen || isDone)
            return;
        // Almost transparent and put in last, it takes presses over the whole station without
        // hiding the picture.
        var press = new UiButton { Style = UiButtonStyle.Light, Alpha = 0.001f };
        press.AddClickListener(_ => choose());
        this.Put(press);
        press.Fill();
    }

    /// <summary>The map opens soon: by then its pictures should be there.</summary>
    public static void Prepare(Contexts contexts)
    {
        var builder = contexts.brisquell;
        // The selected world must be a known one. Unlike the constructor, this passes over a
        // target that has no config.
        foreach (
            var board in Configs.BrisquellWorld.GetWorld(builder.selectedWorld.Value)!.Sequence
        )
            if (
                builder.configMap.BoardObjectConfigs.TryGetValue(
                    board.Quest!.TargetId,
                    out var wonder
                )
            )
                Host.Current.Interface.Sprites.Find(wonder.Picture);
    }

    /// <summary>Done, closed, or the share of its clouds that have lifted.</summary>
    Element Sign(BoardMapData board, bool isDone)
    {
        // Done comes before closed: a finished board shows the check even if it isn't open.
        if (isDone || !isOpen)
        {
            var badge = new Badge("", 76)
            {
                Tone = isDone ? Tones.Mint : static (_, _) => Color.Hex(0x5A78B8),
            };
            badge.Put(Kit.Icon(isDone ? "check" : "lock", 42, Tones.White).At(new(0.5f)));
            return badge;
        }
        var share = board.GetProgress();
        // The cast cuts off the fraction: a share of 0.996 reads as 99, and 100 appears only when
        // the share reaches 1.
        var percent = Kit.Text(
            Kit.Percent((int)(share * 100)),
            new(32, FontWeight.Black, Tones.Ink)
        );
        var bar = new Bar(share) { From = Tones.Sun, To = Tones.Sun }.Sized(230, 52);
        bar.Put(percent.At(new(0.5f)));
        return bar;
    }

    /// <summary>Light and a word over an island that nobody has been to; then the player may go there.</summary>
    public void Welcome(Action shown)
    {
        Sounds.Play(Configs.BrisquellEffects.BoardUnlockedSFX);
        rays.LightUp();
        var timeline = Timeline.In(Host.Current.Scope);
        timeline.Unscaled = true;
        // The badge grows for 0.6, stays for 1, then shrinks while the rays fade for 0.3. So shown
        // is called after about 1.9 seconds, and on unscaled time even if the game's clock is
        // slowed.
        timeline
            .Then(Tweens.Scale(newBadge, 1, SignTime).By(Ease.OutBack))
            .Wait(1)
            .Then(Tweens.Alpha(rays, 0, SignTime / 2))
            .With(Tweens.Scale(newBadge, 0, SignTime / 2).By(Ease.InOutSine))
            .OnComplete(shown);
    }

    protected override void Draw(SKCanvas canvas)
    {
        // Closed is tested before night, so a closed night board looks like any other closed one.
        var (top, face, soil) =
            !isOpen ? (0xD5E4F8u, 0xC2D5F0u, 0x9DB6DAu)
            : isNight ? (0xA99AF2u, 0x8777DBu, 0x4E3FA6u)
            : (0xB9EE82u, 0x98DB62u, 0x4FA64Au);
        var box = Shapes.Box(0, Size.Y * 0.44f, Size.X, Size.Y * 0.46f);
        Shades.Draw(canvas, box, 62, 40, 44, 0.3f);
        // Painted from the lowest layer up: the same box moved down by 34, then by 16, then in
        // place. Each covers most of the one before, leaving strips of 18 and 16 at the lower edge
        // that give the island its depth. Another order would hide them.
        canvas.FillBox(box.Moved(0, 34), 62, Color.Hex(isOpen ? 0xA9693Au : 0x8AA4CCu));
        canvas.FillBox(box.Moved(0, 16), 62, Color.Hex(soil));
        canvas.FillBox(box, 62, Color.Hex(top), Color.Hex(face));
    }
}
