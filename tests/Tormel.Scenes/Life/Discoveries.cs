using Tormel.Entities;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Ui.FeatureButtons;

namespace Tormel.Scenes.Life;

/// <summary>What a player meets for the first time: popups, buttons, kinds of blocks, modes, skins.</summary>
sealed class Discoveries
{
    static readonly int[] roles =
    [
        .. Enumerable
            .Range(0, GameComponentsLookup.componentTypes.Length)
            .Where(static index =>
                GameComponentsLookup
                    .componentTypes[index]
                    .IsDefined(typeof(BlockRoleAttribute), false)
                || GameComponentsLookup.componentTypes[index] == typeof(IceBlockComponent)
            ),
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
