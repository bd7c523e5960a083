namespace Tormel.Game.Features.Progression.Lives;

/// <summary>A heart for each life of a kind, or for two of them. What is lost shakes and runs empty.</summary>
public sealed class LivesRow : Row, IAnyLivesLeftListener
{
    const float HeartSize = 70;
    const float FillSeconds = 0.2f;

    readonly Scope scope = Host.Current.Scope.Child("lives row");
    readonly string categoryId;

    /// <summary>Each on an empty one.</summary>
    readonly UiIcon[] hearts;

    public LivesRow(string categoryId)
    {
        this.categoryId = categoryId;
        Spacing = 4;
        var count = Math.Max(0, LivesFeatureService.GetMaxLives(categoryId));
        hearts =
        [
            .. Enumerable
                .Range(0, LivesFeatureService.NormalizeLivesCount(categoryId, count))
                .Select(static _ => new UiIcon("heart", HeartSize) { Filling = Filling.Sideways }),
        ];
        foreach (var heart in hearts)
        {
            var place = new UiIcon("heart-empty", HeartSize);
            place.Put(heart.At(new(0.5f)));
            this.Put(place);
        }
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
        var full = LivesFeatureService.IsHalfLives(categoryId) ? lives * 0.5f : lives;
        for (var i = 0; i < hearts.Length; i++)
        {
            var (heart, filled) = (hearts[i], Math.Clamp(full - i, 0, 1));
            if (heart.Filled != filled)
                Timeline
                    .In(scope)
                    .Then(
                        Tweens.Float(heart.Filled, filled, FillSeconds, now => heart.Filled = now)
                    )
                    .With(Tweens.PunchScale(heart, new(0.3f, 0.3f, 0), FillSeconds, 5));
        }
    }
}
