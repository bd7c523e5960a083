public sealed partial class Contexts
{
    /// <summary>The seasons that are not about to go.</summary>
    public static Matcher<BattlePassEntity> BattlePassesMatcher { get; } =
        BattlePassMatcher
            .AllOf(BattlePassMatcher.BattlePass, BattlePassMatcher.BattlePassConfig)
            .NoneOf(BattlePassMatcher.BattlePassDestroyed);
}
