using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes;

/// <summary>
/// What `./play --mode NAME` can begin with. A mode that can be played has its start here, in one line:
/// <c>["pairs"] = static () => GameModeManagementService.StartMode("PairMode")</c>.
/// </summary>
public static class ModeStarts
{
    /// <summary>Called once the first level stands.</summary>
    public static IReadOnlyDictionary<string, Action> All { get; } =
        new SortedDictionary<string, Action>(StringComparer.OrdinalIgnoreCase)
        {
            ["builder"] = OpenGameSystem.Request,
            ["colours"] = static () => GameModeManagementService.StartMode("ColoredBlocks"),
            ["daily"] = static () => DailyChallengeStart.PlayToday(),
            ["endless"] = EndlessService.StartEndlessMode,
            ["fire"] = static () => GameModeManagementService.StartMode("Contagious"),
            ["letters"] = static () => GameModeManagementService.StartMode("LetterBlocks"),
            ["match"] = static () => GameModeManagementService.StartMode("MatchBlocks"),
            ["memory"] = static () => ChallengeStart.Play(0, ChallengeCategory.Memory),
            ["pairs"] = static () => GameModeManagementService.StartMode("PairMode"),
            ["race"] = static () => GameModeManagementService.StartMode("PvpMode"),
            ["timed"] = static () => ChallengeStart.Play(0, ChallengeCategory.Timed),
        };
}
