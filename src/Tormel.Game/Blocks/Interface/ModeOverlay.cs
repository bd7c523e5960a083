using Tormel.Game.Base.Ui.Blockers;

namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// What stands around the pile of a mode or a challenge; the main track's own interface is away meanwhile.
/// <code>
/// protected override void Build()
/// {
///     Title("Race");
///     Places.UnderTitle.Put(new TimerLabel(timer, UiLabelStyle.Sky));
/// }
/// </code>
/// It makes room for screens and popups, and a tap into the sky hides it. Whoever opened it ends it with the mode.
/// </summary>
public abstract class ModeOverlay : GameUiView
{
    protected PilePlaces Places { get; private set; } = null!;

    /// <summary>Puts things into the <see cref="Places"/>. Called at each opening.</summary>
    protected abstract void Build();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Places?.Destroy();
        Places = new PilePlaces();
        Root.Put(Places);
        Root.Alpha = 0;
        Build();
        _ = new FadeByTap(contexts.game, Scope, Root);
    }

    /// <summary>The name of what is played, over the sky.</summary>
    protected UiLabel Title(string text)
    {
        var label = Kit.Text(text, UiLabelStyle.Sky, TextAlign.Center).Sized(580, 90);
        label.Shadow = new(Configs.Theme.SkyTextShadow, 7);
        Places.Title.Put(label);
        return label;
    }

    /// <summary>A bubble says something about a part, for as long as it takes to read it.</summary>
    /// <returns>Whoever knows that it was read may hurry it.</returns>
    protected Timeline Explain(string text, Element part, float seconds, Action? then = null)
    {
        var bubble = new SpeechBubble(text) { Alpha = 0 };
        Root.Put(bubble);
        // The part moves elsewhere when the window changes its shape.
        bubble.Add(
            new Refreshing(() =>
            {
                if (part.IsAlive)
                    bubble.StandBeside(part.ScreenRect);
            })
        );
        return Timeline
            .In(Scope)
            .Wait(0.4f)
            .Then(Tweens.Alpha(bubble, 1, 0.2f))
            .Wait(seconds)
            .Then(Tweens.Alpha(bubble, 0, 0.2f))
            .OnComplete(() =>
            {
                bubble.Destroy();
                then?.Invoke();
            });
    }
}
