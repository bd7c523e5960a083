namespace Tormel.Game.Blocks.Levels.Flow;

public static partial class LevelService
{
    static Scope? scope;
    static Action? beginAgain;

    static LevelService() =>
        Statics.OnReset(static () =>
        {
            (scope, beginAgain) = (null, null);
            isBegun = isGivenUp = isNew = isWinning = false;
            losses.Clear();
            atWork.Clear();
            ForgetListeners();
            FindMode = null;
        });

    /// <summary>
    /// The life of the present level, of whatever kind. What waits or listens in it ends with the level, before the next
    /// one is built.
    /// </summary>
    public static Scope Scope => scope ??= Host.Current.Scope.Child("level");

    internal static void EndScope()
    {
        scope?.End();
        scope = null;
        atWork.Clear();
        isWinning = false;
    }
}
