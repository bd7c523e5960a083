/*
 * Lays out one button per thing and marks the one equal to Chosen. A click sets Chosen, which
 * refreshes all buttons, and then tells the callback. The grid holds the choice; the buttons keep
 * no state of their own about it and compare with their owner.
 */
using SkiaSharp;

namespace Tormel.Game.Ui.Panels;

/// <summary>
/// Things of which one is chosen, in rows: a face, a flag, a colour.
/// <code>new ChoiceGrid&lt;string&gt;(4, names, name => Kit.Icon(name, 100), Choose) { Chosen = "smile" }</code>
/// </summary>
public sealed class ChoiceGrid<T> : Grid
{
    readonly Action<T> choose;

    /// <summary>
    /// Setting this from code moves the mark without calling the callback. The cast in the loop
    /// demands that the grid's children are Choice buttons only.
    /// </summary>
    public T? Chosen
    {
        get;
        set
        {
            field = value;
            foreach (var child in Children)
                ((Choice)child).Refresh();
        }
    }

    /// <param name="draw">Makes what stands for a thing.</param>
    /// <param name="choose">Hears of what the player has chosen.</param>
    public ChoiceGrid(int columns, IEnumerable<T> things, Func<T, Element> draw, Action<T> choose)
        : base(columns)
    {
        this.choose = choose;
        Spacing = RowSpacing = 24;
        foreach (var thing in things)
            this.Put(new Choice(this, thing, draw(thing)));
    }

    sealed class Choice : UiButtonBase, IGround
    {
        const float Radius = 40;

        readonly ChoiceGrid<T> owner;
        readonly T thing;
        readonly DoneMark mark = new(48);

        /// <summary>
        /// For a value type Chosen starts at its default, so in a grid of int the thing 0 is marked
        /// until Chosen is set.
        /// </summary>
        bool IsChosen => EqualityComparer<T>.Default.Equals(thing, owner.Chosen);

        public Color Ink => Configs.Theme.Ink;
        public Color Ink2 => Configs.Theme.Ink2;

        public Choice(ChoiceGrid<T> owner, T thing, Element look)
            : base("choice")
        {
            this.owner = owner;
            this.thing = thing;
            // The look goes first, because Measure takes the first child for it.
            this.Put(look, mark.At(Vector2.One, -8, -8));
            AddClickListener(_ =>
            {
                // Set before the callback, which therefore finds the new choice in Chosen.
                owner.Chosen = thing;
                owner.choose(thing);
            });
            Refresh();
        }

        public void Refresh()
        {
            mark.Active = IsChosen;
            Redraw();
        }

        protected override float Bleed => 24;

        /// <summary>
        /// A look of 100 by 100 makes a button of 140 by 140.
        /// </summary>
        protected override Vector2 Measure(float width) =>
            ((Element)Children[0]).Needs() + new Vector2(40);

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            canvas.FillBox(
                box,
                Radius,
                Color.Lerp(Configs.Theme.Well, Configs.Theme.Lip, IsHovered || Sunk > 0 ? 0.5f : 0)
            );
            if (IsChosen)
                canvas.Outline(box, Radius, Configs.Theme.Violet.Face, 8);
            if (ShowsFocus)
                canvas.DrawFocus(box, Radius);
        }
    }
}
