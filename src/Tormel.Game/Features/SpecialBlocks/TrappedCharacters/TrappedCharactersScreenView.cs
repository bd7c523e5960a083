using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

/// <summary>All friends. Those who still sit in a cage somewhere are only shadows.</summary>
[ViewAsset("CharactersListScreen")]
public sealed class TrappedCharactersScreenView : FullScreen
{
    const int InARow = 2;

    static readonly Color shadow = Color.Hex(0xB9AEE6, 0.8f);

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
        var isFree = TrappedCharactersService.IsCharacterUnlocked(friend.Id);
        var name = friend.IconRef.Name + (isFree ? "" : " shadow");
        Host.Current.Interface.Sprites.Photograph(name, () => Pose(friend.ModelRef.Name, isFree));
        var tile = Card().Sized(491, 440);
        if (isFree)
            tile.Put(new Sky { SizeDelta = new(459, 408) }.At(new(0.5f)));
        // Much of a photograph is air.
        tile.Put(new Picture(name) { SizeDelta = new(640) }.At(new(0.5f), y: 36));
        return tile;
    }

    static SceneTree Pose(string model, bool isFree)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        var friend = scene.Create(model);
        friend.LocalScale = new(1.7f);
        friend.Add(new ModelRenderer { Model = model, Flash = isFree ? Color.Clear : shadow });
        return scene;
    }

    /// <summary>Behind those who are out in the open.</summary>
    sealed class Sky() : Element("sky")
    {
        protected override void Draw(SkiaSharp.SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y),
                40,
                Color.Hex(0x6BA6FF),
                Color.Hex(0xC3C6FF)
            );
    }
}
