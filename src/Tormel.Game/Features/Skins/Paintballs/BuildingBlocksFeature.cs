using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Every block that leaves a level of the main track is a drop of paint for the little worlds.</summary>
sealed class BuildingBlocksFeature : Feature
{
    /// <summary>The event log hears of won paint in portions of this size.</summary>
    const int CurrencyTrackFrequency = 25;

    static readonly Matcher<GameEntity> leavingBlocks = GameMatcher
        .AllOf(GameMatcher.MovedOut)
        .NoneOf(GameMatcher.Destroyed);

    readonly Contexts contexts;
    Opener? introduction;

    public BuildingBlocksFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new AtStart(AddEntry));
        Add(contexts.game.On(leavingBlocks.Added(), blocks => Collect(blocks.Count)));
        Add(new PaintballsFeature(contexts));
        Add(contexts.game.On(leavingBlocks.Added(), _ => introduction?.Ask()));
    }

    static IPaintballsConfig Config => Configs.Paintballs;

    bool IsKnown =>
        contexts.game.isPaintballsTutorialFinished
        || PaintballsExtensions.GetPaintballsAmount()
            >= Config.NumberOfBallsNeedToBeCollectedToUnlockTheFeature;

    void AddEntry()
    {
        introduction = LevelOpeners.Add(30, () => IsNew, Introduce);
        MainScreen.Add(
            Place.Dioramas,
            new("drop", Localization.KeyPaintballsScreenTitle, () =>
                PaintballsScreen.Open(contexts.game)
            )
            {
                OpensAt = static () => Config.UnlockLevel,
                MayOpen = () => PaintballsExtensions.Enabled && IsKnown,
                Note = () =>
                    contexts.IsAllObjectsFilledWithPaintballs()
                    && !contexts.IsNextPaintballDioramaAvailable()
                        ? ""
                        : Kit.Grouped(PaintballsExtensions.GetPaintballsAmount()),
                HasNews = () =>
                    contexts.game.hasPaintballsCurrentItemIndex
                    && (
                        contexts.IsAllObjectsFilledWithPaintballs()
                            ? contexts.IsNextPaintballDioramaAvailable()
                            : PaintballsExtensions.GetPaintballsAmount()
                                >= contexts.game.PaintballsLeftToFill()
                    ),
            }
        );
    }

    /// <summary>A little world that is full takes no more; the next one is chosen on the screen.</summary>
    void Collect(int blocks)
    {
        if (!PaintballsExtensions.Enabled || contexts.IsAllObjectsFilledWithPaintballs())
            return;
        PaintballsExtensions.AddPaintballs(blocks);
        var unreported = PaintballsSaves.Unreported.Value + blocks;
        if (unreported >= CurrencyTrackFrequency)
        {
            Tracking.Instance.TrackPaintReceived(unreported);
            unreported = 0;
        }
        PaintballsSaves.Unreported.Value = unreported;
    }

    /// <summary>The first paint is worth a word.</summary>
    bool IsNew =>
        PaintballsExtensions.Enabled
        && !contexts.game.isPaintballsTutorialFinished
        && !PaintballsSaves.Introduced.Value
        && PaintballsExtensions.GetPaintballsAmount()
            >= Config.NumberOfBallsNeedToBeCollectedToUnlockTheFeature;

    void Introduce()
    {
        PaintballsSaves.Introduced.Value = true;
        contexts.game.Open<PaintballsSurfacingScreen>();
    }
}
