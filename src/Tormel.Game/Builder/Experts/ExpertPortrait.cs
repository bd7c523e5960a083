using SkiaSharp;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Experts;

/// <summary>An expert in front of the colour that says how much he can do.</summary>
sealed class ExpertPortrait : Element
{
    readonly ExpertRarityColors colors;

    public ExpertPortrait(ExpertRoasterData expert, float size = 156)
        : base("portrait")
    {
        var all = Configs.BrisquellExperts.ExpertRarityColorsMapping;
        colors = all[Math.Clamp(expert.ExpertSkillData.Count, 1, all.Length) - 1];
        SizeDelta = new(size);
        this.Put(new Toy("builder/" + expert.ExpertId, size * 0.9f).At(new(0.5f)));
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(
            Shapes.Box(0, 0, Size.X, Size.Y),
            Size.X * 0.24f,
            colors.RarityColor,
            colors.NameHolderColor
        );
}
