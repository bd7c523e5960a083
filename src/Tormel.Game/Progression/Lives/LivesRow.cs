namespace Tormel.Game.Progression.Lives;

/// <summary>A heart for each life of a kind. A lost one shakes and goes grey.</summary>
public sealed class LivesRow : Row, IAnyLivesLeftListener
{
    const float HeartSize = 70;

    readonly Scope scope = Host.Current.Scope.Child("lives row");
    readonly string categoryId;
    readonly UiIcon[] hearts;
    int shown;

    public LivesRow(string categoryId)
    {
        this.categoryId = categoryId;
        Spacing = 4;
        var count = Math.Max(0, LivesFeatureService.GetMaxLives(categoryId));
        hearts =
        [
            .. Enumerable
                .Range(0, LivesFeatureService.NormalizeLivesCount(categoryId, count))
                .Select(static _ => new UiIcon("heart", HeartSize)),
        ];
        this.Put([.. hearts]);
        shown = hearts.Length;
        Show(LivesFeatureService.GetLives(categoryId));
        scope.Listen<IAnyLivesLeftListener>(this);
    }

    public void OnAnyLivesLeft(GameEntity entity, string categoryId, int amount)
    {
        if (categoryId == this.categoryId)
            Show(amount);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }

    void Show(int lives)
    {
        var full = Math.Clamp(
            LivesFeatureService.NormalizeLivesCount(categoryId, lives),
            0,
            hearts.Length
        );
        for (var i = Math.Min(full, shown); i < Math.Max(full, shown); i++)
        {
            hearts[i].Sprite = i < full ? "heart" : "heart-empty";
            Timeline.In(scope).Then(Tweens.PunchScale(hearts[i], new(0.3f, 0.3f, 0), 0.2f, 5));
        }
        shown = full;
    }
}
