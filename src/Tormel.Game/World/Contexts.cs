using Tormel.Game.Challenges.Levels;
using Tormel.Game.Progression.Puzzles;

/// <summary>The world of the running game. Its contexts are generated from the context attributes.</summary>
public sealed partial class Contexts
{
    public const string Orientation = "Orientation";
    public const string ColorObjective = "ColorObjective";

    static Contexts? shared;

    static Contexts() => Statics.OnReset(() => shared = null);

    /// <summary>Made when it is first asked for, and once for each run of the game.</summary>
    public static Contexts sharedInstance
    {
        get => shared ??= new Contexts();
        set => shared = value;
    }

    /// <summary>The seasons that are not about to go.</summary>
    public static Matcher<BattlePassEntity> BattlePassesMatcher { get; } =
        BattlePassMatcher
            .AllOf(BattlePassMatcher.BattlePass, BattlePassMatcher.BattlePassConfig)
            .NoneOf(BattlePassMatcher.BattlePassDestroyed);

    partial void Initialize()
    {
        game.AddEntityIndex(new ChallengeLevelPrimaryEntityIndex(game));
        game.AddEntityIndex(new PuzzlePrimaryEntityIndex(game));
        InitializeOrientationIndices();
        InitializeColorObjectiveEntityIndices();
    }

    /// <summary>A block that has left the pile, or is about to go, stands on no cell.</summary>
    void InitializeOrientationIndices() =>
        game.AddEntityIndex(
            new MultiEntityIndex<GameEntity, Vector3Int>(
                Orientation,
                game.GetGroup(
                    GameMatcher
                        .AllOf(GameMatcher.Orientation)
                        .NoneOf(GameMatcher.Destroyed, GameMatcher.MovedOut)
                ),
                (block, changed) => (changed as OrientationComponent ?? block.orientation).Position
            )
        );

    void InitializeColorObjectiveEntityIndices() =>
        game.AddEntityIndex(
            new PrimaryEntityIndex<GameEntity, Color>(
                ColorObjective,
                game.GetGroup(
                    GameMatcher.AllOf(GameMatcher.ColorObjective).NoneOf(GameMatcher.Destroyed)
                ),
                (entity, changed) =>
                    (changed as ColorObjectiveComponent ?? entity.colorObjective).Color
            )
        );
}
