using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>A board on the map: its wonder on a small island, and how far the player has come there.</summary>
sealed class BoardStation : Element
{
    const float High = 400;

    public BoardStation(
        Contexts contexts,
        BoardMapData board,
        bool isLeft,
        bool isHere,
        bool isNew,
        Action choose
    )
        : base("station")
    {
        Height = High;
        var status = board.GetOrderStatus(contexts);
        var isOpen = board.IsBoardUnlocked() || isNew;
        var wonder = contexts.brisquell.configMap.BoardObjectConfigs[board.Quest!.TargetId];
        var island = new Island(board.IsNight, isOpen);
        var toy = new Picture("builder/" + wonder.AssetPath)
        {
            SizeDelta = new(460),
            Alpha = isOpen ? 1 : 0.25f,
        };
        island.Put(toy.At(new(0.5f, 0.58f), y: 96));
        var name = Kit.Text(
            isOpen ? wonder.Name : Localization.KeyBuilderJournalUnknown,
            UiLabelStyle.CardTitle
        );
        var text = Kit.Column(name);
        text.Across = isLeft ? Align.Start : Align.End;
        text.Spacing = 14;
        if (status == OrderStatus.Collected)
            text.Put(Kit.Icon("check", 64, Tones.Mint));
        else if (isOpen)
            text.Put(
                new Bar(board.GetProgress()) { From = Tones.Sun, To = Tones.Sun }.Sized(330, 40)
            );
        else
            text.Put(Kit.Icon("lock", 60, Tones.Mute));
        if (isHere)
            text.Put(new Badge(Localization.Current.BuilderWorldHere, 56) { Tone = Tones.Violet });
        var side = isLeft ? 0.29f : 0.71f;
        this.Put(
            island.At(new(side, 0.5f)),
            text.At(new(isLeft ? 0.56f : 0.44f, 0.5f)).PivotAt(isLeft ? 0 : 1, 0.5f)
        );
        if (isOpen)
        {
            var press = new UiButton() { Style = UiButtonStyle.Light, Alpha = 0.001f };
            press.AddClickListener(_ => choose());
            island.Put(press);
            press.Fill();
        }
        if (isNew)
            island.Add(new UiPulse());
    }

    sealed class Island : Element
    {
        readonly bool isNight;
        readonly bool isOpen;

        protected override float Bleed => 80;

        public Island(bool isNight, bool isOpen)
            : base("island")
        {
            (this.isNight, this.isOpen) = (isNight, isOpen);
            SizeDelta = new(430, 300);
        }

        protected override void Draw(SKCanvas canvas)
        {
            var (top, soil) =
                !isOpen ? (Configs.Theme.Off.Top, Configs.Theme.Off.Lip)
                : isNight ? (Color.Hex(0x9C8CEB), Color.Hex(0x4E3FA6))
                : (Color.Hex(0xAEE873), Color.Hex(0x4FA64A));
            var box = Shapes.Box(0, Size.Y * 0.42f, Size.X, Size.Y * 0.52f);
            Shades.Panel(canvas, box, 90, 0.6f);
            canvas.FillBox(box.Moved(0, 22), 90, soil);
            canvas.FillBox(box, 90, top);
        }
    }
}
