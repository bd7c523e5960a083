/*
 * Carries progress between the saves and the game's components, and turns collected paint into
 * flying icons. Load picks the world at the start; setting its index sets off SaveDiorama and then
 * LoadDiorama, which brings in that world's building and fill. The same path runs when the screen
 * moves on to the next world. Paint itself is already in the purse when Fly sees it, so the icons
 * are only for show.
 */
using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Remembers how far the little worlds are, and lets won paint fly.</summary>
sealed class PaintballsFeature : Feature
{
    readonly Contexts contexts;
    readonly GameContext game;

    public PaintballsFeature(Contexts contexts)
    {
        this.contexts = contexts;
        game = contexts.game;
        Add(new AtStart(Load));
        var chosen = GameMatcher.PaintballCurrentCategoryIndex;
        // The world that was left is looked at before the new one is loaded: only from a full one the way leads on.
        Add(game.On(chosen.Added(), _ => SaveDiorama()));
        Add(game.On(chosen.Added(), _ => LoadDiorama()));
        Add(game.On(GameMatcher.PaintballsTutorialFinished.AddedOrRemoved(), _ => SaveTutorial()));
        Add(game.On(GameMatcher.PaintballsCollected.Added(), Fly));
    }

    void Load()
    {
        var dioramas = Configs.Paintballs.Dioramas;
        var current = Math.Clamp(PaintballsSaves.CurrentDiorama.Value, 0, dioramas.Count - 1);
        // Whoever closed the game over a full one collects for the next.
        while (
            current < dioramas.Count - 1
            && PaintballsSaves.Index[current] >= dioramas[current].Buildings.Count
        )
            current++;
        // This also sets off the two reactions to a chosen world, and so loads its building and
        // fill.
        game.ReplacePaintballCurrentCategoryIndex(current);
        game.isPaintballsTutorialFinished = PaintballsSaves.Tutorial.Value > 0;
    }

    void SaveDiorama()
    {
        // The building index is still that of the world that was left, while the category is
        // already the new one. At the start there is no building index yet, so nothing is saved.
        // If a step goes unsaved, the loop in Load finds the way past full worlds again.
        if (PaintballsExtensions.Enabled && contexts.IsAllObjectsFilledWithPaintballs())
            PaintballsSaves.CurrentDiorama.Value = game.paintballCurrentCategoryIndex.Value;
    }

    void LoadDiorama()
    {
        var diorama = game.paintballCurrentCategoryIndex.Value;
        // A negative number in the save counts as nothing filled.
        game.ReplacePaintballsCurrentItemIndex(Math.Max(0, PaintballsSaves.Index[diorama]));
        game.ReplacePaintballsCurrentFillAmount(Math.Max(0, PaintballsSaves.Fill[diorama]));
    }

    void SaveTutorial() =>
        PaintballsSaves.Tutorial.Value = game.isPaintballsTutorialFinished ? 1 : -1;

    void Fly(List<GameEntity> collected)
    {
        foreach (var won in collected)
        {
            // Without a source no icons fly. With one, 500 paint and a limit of 10 particles give
            // 10 icons.
            if (CollectCurrencySystem.Source(won) is { } source)
                game.CreateEntity()
                    .AddStartFlyingParticles(
                        FlyingParticleType.Paintball,
                        source,
                        Math.Min(
                            won.paintballsCollected.Value,
                            Configs.Currency.FlyingMoneyParticles
                        )
                    );
            // The entity is only a message, so it goes whether icons flew or not.
            won.isDestroyed = true;
        }
    }
}
