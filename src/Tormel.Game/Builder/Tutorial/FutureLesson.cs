using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>What it is all for.</summary>
[ViewAsset("TutorialFutureView")]
public sealed class FutureLesson : UiView
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var card = Kit.PopupCard(
            new Toy("builder/lighthouse", 320),
            Kit.Subtitle(Localization.KeyBuilderLessonFuture),
            Kit.MainButton(Localization.KeyBuilderLessonBegin, End)
        );
        // Whoever left now would begin all lessons anew.
        var shield = new Element("shield") { CatchesPointer = true };
        shield.SizeDelta = 2 * Host.Current.Screen.Area.Size;
        Root.Put(shield.At(new(0.5f)), card.At(new(0.5f)));
        Scope.OnBackKey(End);
        Host.Current.Interface.Focus.Enter(card);
        Entrance.Play(Scope, new EntranceRow(0, card, Rise: 60, Seconds: 0.4f, Clickable: true));
    }

    void End()
    {
        Contexts.brisquellTutorial.CreateEntity().isRequestStateChange = true;
        this.BuilderEntity().isDestroyed = true;
    }
}
