using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Main.GameScreen;

/// <summary>Lets popups open as soon as the new level's blocks are there.</summary>
sealed class OpenWithLevelSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added()),
        ITearDownSystem
{
    protected override bool Filter(GameEntity entity) => LevelService.IsMainTrack;

    protected override void Execute(List<GameEntity> entities) =>
        LevelOpeners.OpenWithLevel().FireAndForget();

    public void TearDown() => LevelOpeners.Clear();
}
