namespace Tormel.Game.Base.Sessions;

/// <summary>What is remembered of when and how long the game was played.</summary>
static class SessionsSaves
{
    public static readonly Saved<DateTime> AppInstall = new("Corvane.App.Install", default);

    /// <summary>Only its presence counts: it is absent until the first start.</summary>
    public static readonly Saved<int> FirstSession = new("Corvane.Session.FirstSession", 0);
    public static readonly Saved<DateTime> LastSession = new(
        "Corvane.Session.LastSession",
        default
    );
    public static readonly Saved<int> TotalSessions = new("Corvane.Session.TotalSessions", 0);

    public const string TotalLength = "Corvane.Session.TotalLength";
    public const string TotalLengthFirstSession = "Corvane.Session.TotalLengthFirstSession";
}
