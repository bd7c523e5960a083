using SkiaSharp;
using Tormel.Game.Ui.LoadingOverlay;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.LoadingScreen;

/// <summary>A violet sheet that closes over the whole window and opens again.</summary>
[ViewAsset("LoadingScreenUi")]
public sealed class LoadingScreenView
    : UiView,
        IAnyLoadingScreenActiveListener,
        IAnyLoadingScreenActiveRemovedListener
{
    // Short: whoever goes to and fro waits for it each time.
    public const float ShowDuration = 0.12f;
    public const float HideDuration = 0.12f;

    readonly Sheet sheet = new();
    Timeline? motion;

    protected override void Make() => Root.Put(sheet);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyLoadingScreenActiveListener>(this);
        Scope.Listen<IAnyLoadingScreenActiveRemovedListener>(this);
    }

    public void OnAnyLoadingScreenActive(GameEntity entity)
    {
        Node.SetAsLastSibling();
        sheet.Active = true;
        Slide(0, ShowDuration, Ease.OutCubic).OnComplete(CallBack);
    }

    public void OnAnyLoadingScreenActiveRemoved(GameEntity entity) =>
        Slide(1, HideDuration, Ease.InCubic)
            .OnComplete(() =>
            {
                sheet.Active = false;
                sheet.Above = -1;
            });

    Timeline Slide(float to, float seconds, EaseFunction ease)
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        motion.Unscaled = true;
        return motion.Then(
            Tweens.Float(() => sheet.Above, to, seconds, h => sheet.Above = h).By(ease)
        );
    }

    void CallBack()
    {
        if (!Contexts.game.hasLoadingScreenShowingCallback)
            return;
        var action = Contexts.game.loadingScreenShowingCallback.Value;
        Contexts.game.RemoveLoadingScreenShowingCallback();
        action();
    }

    sealed class Sheet : Element
    {
        /// <summary>How many window heights it stands above its place.</summary>
        public float Above
        {
            get => AnchorMin.Y;
            set
            {
                AnchorMin = new(0, value);
                AnchorMax = new(1, value + 1);
            }
        }

        public Sheet()
            : base("sheet")
        {
            CatchesPointer = true;
            Active = false;
            Fill();
            Above = -1;
            this.Put(new Spinner());
        }

        protected override void Draw(SKCanvas canvas)
        {
            var violet = Configs.Theme.Violet;
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, violet.Top, violet.Lip);
        }
    }
}
