using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Stage;

/// <summary>Brambles over a cell. They get thinner with each hit, and say how many they still take.</summary>
sealed class VineView : Element, IVineAreaListener, IAnimatedActivationListener
{
    const double HintPause = 1.5;

    static double lastHint = double.NegativeInfinity;

    readonly BrisquellContext builder;
    readonly IDisposable[] listening;
    readonly Picture toy;
    readonly Badge badge = new("", 52) { Tone = Tones.Mint };
    readonly int life;

    public BrisquellEntity Vine { get; }

    public bool IsOver => !Vine.IsStill(life);

    public float Depth => Vine.brisquellPosition3.Value.Y - 0.1f;

    protected override float Bleed => 60;

    static VineView() => Statics.OnReset(static () => lastHint = double.NegativeInfinity);

    public VineView(BrisquellContext builder, BrisquellEntity vine, Scope scope)
        : base("vine")
    {
        (this.builder, Vine, life) = (builder, vine, vine.creationIndex);
        var cell = BoardCamera.PixelsPerCell(builder);
        toy = new Picture();
        toy.Fill();
        this.Put(toy, badge.At(new(0.62f, 0.44f)));
        badge.LocalScale = new(0, 0, 1);
        Pivot = new(0.5f, 0.28f);
        Anchor = Vector2.Zero;
        SizeDelta = new(1.8f * cell);
        var place = vine.brisquellPosition3.Value;
        AnchoredPosition =
            new Vector2(place.X, place.Y) * cell / GridService.GridElementSize
            - new Vector2(0, 0.06f * cell);
        listening =
        [
            scope.Listen<IVineAreaListener>(this, vine),
            scope.Listen<IAnimatedActivationListener>(this, vine),
        ];
        Refresh(vine.vineArea.InitialHit, vine.vineArea.Hit);
    }

    public void OnVineArea(BrisquellEntity entity, Vector2Int value, int initialHit, int hit)
    {
        Refresh(initialHit, hit);
        ShowBadge();
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.ShakePosition(toy, 0.25f, new(6, 3, 0), vibrato: 20));
    }

    /// <summary>A press shows where something new would help.</summary>
    public void OnAnimatedActivation(BrisquellEntity entity)
    {
        Sounds.Play(Configs.BrisquellEffects.IdleUiOpenAudio);
        ShowBadge();
        var now = Host.Current.Clock.UnscaledTime;
        if (now < lastHint + HintPause)
            return;
        lastHint = now;
        foreach (
            var way in (ReadOnlySpan<Vector2Int>)[new(1, 0), new(-1, 0), new(0, 1), new(0, -1)]
        )
        {
            var cell = Vine.vineArea.Value + way;
            if (GridService.IsTileAvailable(builder, cell.X, cell.Y))
                BoardEffects.Play(
                    Configs.BrisquellEffects.VineNeighborVFX,
                    GridService.GridToWorldWithElevation(builder, cell)
                );
        }
    }

    void Refresh(int initialHit, int hit)
    {
        toy.Sprite =
            "builder/"
            + Vine.visualAsset.Value
            + (hit / (float)initialHit) switch
            {
                <= 0.33f => "-thin",
                <= 0.66f => "-half",
                _ => "",
            };
        badge.Text = Kit.Grouped(hit);
    }

    void ShowBadge() =>
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Scale(badge, 1, 0.2f).By(Ease.OutBack))
            .Wait(1)
            .Then(Tweens.Scale(badge, 0, 0.2f));

    protected override void Destroyed()
    {
        base.Destroyed();
        foreach (var one in listening)
            one.Dispose();
    }
}
