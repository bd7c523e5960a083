namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>The number of the level over the pile. Things won in the level fly to it.</summary>
public sealed class CustomCurrentLevelView
    : UiLabel,
        IAnyStartLevelListener,
        IAnyCompletedLevelsListener
{
    readonly Scope scope = Host.Current.Scope.Child("level title");

    static GameContext Game => Contexts.sharedInstance.game;

    public CustomCurrentLevelView()
        : base("", UiLabelStyle.Sky)
    {
        Shadow = new(Configs.Theme.SkyTextShadow, 7);
        SizeDelta = new(480, 90);
        Game.ReplaceCurrentLevelUiView(this);
        // With categories the player may choose a level, so the one that starts has the last word.
        if (Configs.Tormel.LevelCategoriesEnabled)
            scope.Listen<IAnyStartLevelListener>(this);
        else
            scope.Listen<IAnyCompletedLevelsListener>(this);
        if (Game.hasCompletedLevels)
            Show(Game.completedLevels.Value);
    }

    public void OnAnyStartLevel(GameEntity entity, int value) => Show(value);

    public void OnAnyCompletedLevels(GameEntity entity, int value) => Show(value);

    void Show(int level) =>
        Source = () => Localization.Current.GameMenuLevel($"{Math.Max(level, 0) + 1}");

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
