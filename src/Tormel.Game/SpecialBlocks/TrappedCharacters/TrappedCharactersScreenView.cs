using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.SpecialBlocks.TrappedCharacters;

/// <summary>All friends. Those who still sit in a cage somewhere are only shadows.</summary>
[ViewAsset("CharactersListScreen")]
public sealed class TrappedCharactersScreenView : FullScreen
{
    const int InARow = 2;

    static readonly Color shadow = Color.Hex(0x2A2257, 0.35f);

    protected override string Title => Localization.KeyTrappedCharactersTitle;

    protected override void Build()
    {
        var friends = TrappedCharactersService.Characters;
        Add(
            new Panel(
                Progress(
                    Localization.KeyTrappedCharactersFreed,
                    TrappedCharactersService.GetUnlockedCharactersCount(),
                    friends.Count
                )
            )
            {
                Across = Align.Stretch,
            }
        );
        foreach (var some in friends.Chunk(InARow))
        {
            var row = Row([.. some.Select(Tile)]);
            row.Spacing = List.Spacing;
            Add(row);
        }
    }

    static Panel Tile(TrappedCharacterData friend)
    {
        var name = friend.IconRef.Name;
        Host.Current.Interface.Sprites.Photograph(name, () => Pose(friend.ModelRef.Name));
        var isFree = TrappedCharactersService.IsCharacterUnlocked(friend.Id);
        var tile = Card().Sized(491, 440);
        // Much of a photograph is air.
        var picture = new Picture(name)
        {
            SizeDelta = new(640),
            Color = isFree ? Color.White : shadow,
        };
        tile.Put(picture.At(new(0.5f), y: 36));
        return tile;
    }

    static SceneTree Pose(string model)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        var friend = scene.Create(model);
        friend.LocalScale = new(1.7f);
        friend.Add(new ModelRenderer { Model = model });
        return scene;
    }
}
