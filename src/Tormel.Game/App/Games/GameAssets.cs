using Tormel.Game.Blocks.Looks;
using Tormel.Game.Levels.Building;

namespace Tormel.Game.App.Games;

/// <summary>Everything of the puzzle game that is made by name.</summary>
static class GameAssets
{
    public static void Register()
    {
        AddView<BlockView>(BlockFactory.DefaultAsset);
    }

    static void AddView<T>(string name)
        where T : Behaviour, new() => Assets.Add(name, () =>
        {
            var node = new Node(name);
            node.Add(new T());
            return node;
        });
}
