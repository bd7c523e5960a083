using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Worlds;

/// <summary>
/// The boards of a world as stations of a way. After a board is finished it leads on to the next one; else it is for looking
/// back.
/// </summary>
[ViewAsset("WorldMainScreen")]
public sealed class WorldMainScreenView : FullScreen
{
    int? discovered;

    protected override string Title =>
        Localization.Current.BuilderWorldTitle(
            RomanNumeralsService.ToRoman(Contexts.brisquell.selectedWorld.Value + 1)
        );

    /// <summary>Who has just finished a board goes on: the key doesn't lead past the map to the puzzle.</summary>
    protected override Action? WithoutGoingBack { get; } = static () => { };

    WorldData World => Configs.BrisquellWorld.GetWorld(Contexts.brisquell.selectedWorld.Value)!;

    protected override void Build()
    {
        var entity = this.BuilderEntity();
        discovered = entity.hasDiscoveredBoardIndex ? entity.discoveredBoardIndex.Value : null;
        BackButton!.Active = discovered == null;
        var current = discovered ?? World.GetBoardIndex(Contexts.brisquell.selectedBoard.Value);
        Add(new WorldMap(Contexts, World, current, discovered, Choose));
        // The applause for the wonder goes on here.
        if (discovered != null)
            Root.Put(new Confetti());
        if (entity.isPrestigeOffer)
            Scope.After(1, OfferNextWorld, unscaled: true);
        else if (discovered is { } next)
        {
            var play = Kit.MainButton(Localization.KeyBuilderWorldPlay, () => Choose(next));
            play.Add(new UiPulse());
            Below(play);
        }
        else if (WorldUnlocks.IsDone(Contexts))
            Below(Kit.MainButton(Localization.KeyBuilderWorldPlay, OfferNextWorld));
    }

    void OfferNextWorld()
    {
        if (!Configs.BrisquellWorld.IsLastWorld(Contexts.brisquell.selectedWorld.Value))
            Contexts.brisquell.Open<WorldCompletedPopup>();
    }

    void Choose(int index)
    {
        if (this.BuilderEntity().isPrestigeOffer)
        {
            OfferNextWorld();
            return;
        }
        var board = World.Sequence[discovered ?? index];
        Close();
        if (
            Contexts.brisquell is { hasLoadedBoard: true } builder
            && builder.loadedBoard.Value.SaveKey == board.SaveKey
        )
            return;
        Contexts.brisquell.ReplaceSelectedBoard(board.SaveKey, BoardType.World);
        BoardService.LoadSelectedBoardWithClouds(Contexts.brisquell);
    }
}
