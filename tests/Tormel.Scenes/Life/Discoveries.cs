using Tormel.Entities;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Main.Dock;

namespace Tormel.Scenes.Life;

/// <summary>What a player meets for the first time: popups, buttons, kinds of blocks, modes, skins.</summary>
sealed class Discoveries
{
    /// <summary>Kinds of blocks, and what covers them.</summary>
    static readonly int[] roles =
    [
        .. GameComponentsLookup
            .componentTypes.Index()
            .Where(static type =>
                type.Item.IsDefined(typeof(BlockRoleAttribute), false)
                || type.Item == typeof(IceBlockComponent)
                || type.Item == typeof(SlimeBlockComponent)
            )
            .Select(static type => type.Index),
    ];

    readonly HashSet<string> seen = [];
    readonly List<string> today = [];

    public IReadOnlyList<string> Today => [.. today];

    static GameContext World => Contexts.sharedInstance.game;

    public void BeginDay() => today.Clear();

    public void LookAround()
    {
        foreach (var place in Enum.GetValues<Place>())
            if (MainScreen.ButtonOf(place) != null)
                Meet($"{place} button");
        foreach (var type in Enum.GetValues<ButtonType>())
            if (DockButtons.Get(type).IsUnlocked)
                Meet($"{type} slot");
        if (DockButtons.Get(ButtonType.Challenges).IsUnlocked)
            foreach (var challenge in ChallengesService.GetChallenges())
                if (challenge.challengeState.Value != ChallengeState.Unavailable)
                    Meet(
                        $"challenge {challenge.challengeLevel.Category}/{challenge.challengeLevel.Value + 1}"
                    );
        if (Contexts.sharedInstance.gameMode is { hasActiveMode: true } modes)
            Meet($"{modes.activeMode.Value} mode");
        foreach (var role in roles)
            if (World.GetGroup(Matcher<GameEntity>.AllOf([role])).Count > 0)
                Meet(GameComponentsLookup.componentNames[role]);
        foreach (var skin in SkinService.GetUnlockedSkinsSave())
            Meet($"skin {skin}");
    }

    public void Meet(string name)
    {
        if (seen.Add(name))
            today.Add(name);
    }
}
