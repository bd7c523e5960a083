using Tormel.Game.Base.Systems;
using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Base.Ui.Blockers;
using Tormel.Game.Base.Ui.LoadingOverlay;
using Tormel.Game.Base.Ui.Settings;

namespace Tormel.Game.Base.Ui;

/// <summary>
/// Screens, popups and views, whatever game is played. What was asked for in a pass is stacked, made and shown in the
/// same pass, after the game's own systems.
/// </summary>
public sealed class UIEcsFeature : Feature
{
    public UIEcsFeature(Contexts contexts)
    {
        Add(new InitCanvasesSystem(contexts));
        Add(new InitPopupBackgroundsSystem(contexts));
        Add(new GoBackSystem(contexts));
        Add(new FullScreenSystem());
        Add(new AsyncLoadingSystem(contexts));

        AddAfterGame(new ModalFeature(contexts));
        AddAfterGame(new GameUiFeature(contexts));
        AddAfterGame(new AddViewSystem(contexts));
        AddAfterGame(new RemoveLostViewsSystem(contexts));
    }

    void AddAfterGame(ISystem system) =>
        Insert(
            system,
            folder: typeof(AppSystems),
            after: typeof(ViewBarrier),
            before: typeof(AudioEcsFeature)
        );
}
