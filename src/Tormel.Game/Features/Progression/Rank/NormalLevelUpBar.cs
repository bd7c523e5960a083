/*
 * Keeps a RankBar in step with the player's rank and filling. The constructor listens for a new
 * rank, a new filling and a started level through one scope, and each of them leads to Show, which
 * reads the present components and not the values of the event. Destroyed ends that scope.
 */
namespace Tormel.Game.Features.Progression.Rank;

/// <summary>The rank bar over the pile. It shows from its first level on and stands still while a level ends.</summary>
public sealed class NormalLevelUpBar
    : Element,
        IAnyUserLevelBarListener,
        IAnyCurrentUserLevelBarProgressListener,
        IAnyStartLevelListener
{
    readonly Scope scope = Host.Current.Scope.Child("rank bar");
    readonly RankBar bar = new();

    static GameContext Game => Contexts.sharedInstance.game;

    public NormalLevelUpBar()
        : base("rank")
    {
        bar.Fill();
        this.Put(bar);
        scope.Listen<IAnyUserLevelBarListener>(this);
        scope.Listen<IAnyCurrentUserLevelBarProgressListener>(this);
        scope.Listen<IAnyStartLevelListener>(this);
        Show();
    }

    public void OnAnyUserLevelBar(GameEntity entity, int value) => Show();

    public void OnAnyCurrentUserLevelBarProgress(GameEntity entity, float value) => Show();

    public void OnAnyStartLevel(GameEntity entity, int value) => Show();

    void Show()
    {
        // Set before the early return, so the bar can still appear or hide while a completed level
        // holds back rank and filling.
        bar.Active = NormalLevelUpBarService.IsUnlocked;
        if (Game.isLevelComplete || !Game.hasUserLevelBar || !Game.hasCurrentUserLevelBarProgress)
            return;
        bar.Rank = Game.userLevelBar.Value;
        bar.FillTo(Game.currentUserLevelBarProgress.Value);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
