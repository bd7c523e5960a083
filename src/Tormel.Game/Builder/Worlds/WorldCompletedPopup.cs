using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Worlds;

/// <summary>A world is finished. The next one may wait for a level of the puzzle.</summary>
[ViewAsset("WorldCompletedPopup")]
public sealed class WorldCompletedPopup : SimplePopup
{
    protected override void Build()
    {
        var level = WorldUnlocks.LevelOf(Contexts, Contexts.brisquell.selectedWorld.Value + 1);
        var isOpen = WorldUnlocks.IsReached(level);
        WorldFeature.EndSeen.Value = Contexts.brisquell.selectedWorld.Value;
        Celebrate();
        Figure("mascot");
        Add(
            Kit.Title(Localization.KeyBuilderWorldDoneTitle),
            Kit.Copy(
                isOpen
                    ? Localization.KeyBuilderWorldDoneText
                    : Localization.Current.BuilderWorldDoneLocked(Kit.Grouped(level))
            ),
            At(
                0.3f,
                isOpen
                    ? MainAnswer(Localization.KeyBuilderWorldPlay, SetSail)
                    : MainAnswer(Localization.KeyBuilderWorldBack, Leave)
            ),
            At(0.3f, Answer(Localization.KeyBuilderWorldStay, Stay))
        );
    }

    void Stay()
    {
        ModalService.Instance.CloseModal<WorldMainScreenView>();
        Contexts.input.ReplaceBrisquellInputState(InputState.All);
    }

    void SetSail() => Contexts.brisquell.CreateEntity().isRequestPrestige = true;

    void Leave() =>
        LoadingScreenService.ShowLoadingScreen(Contexts, BrisquellService.Instance.Stop);
}
