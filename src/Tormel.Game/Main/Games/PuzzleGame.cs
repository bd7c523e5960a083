using Tormel.Game.Base.Games;
using Tormel.Game.Features.MainTrack;

namespace Tormel.Game.Main.Games;

/// <summary>The puzzle game: blocks that leave along their arrows.</summary>
public sealed class PuzzleGame(Contexts contexts) : IGame, ILevelBasedGame
{
    Feature? features;
    ILevelProvider? levelProvider;

    public string Name => "Tormel";

    public Feature ViewBarrierSystems => features ??= new GameFeatures(contexts);

    public Feature? AfterEventsBarrierSystems => null;

    public ILevelProvider LevelProvider => levelProvider ??= new CustomLevelProvider(contexts);

    public void Reset() => features = null;
}
