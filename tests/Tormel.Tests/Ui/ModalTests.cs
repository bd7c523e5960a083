/*
 * Builds modal entities by hand and checks in which order their views are shown, suspended,
 * resumed and hidden. Each Witness writes its name and the call into the test's list, and the
 * tests compare that list after a step of the host. Create only prepares an entity and Open adds
 * the step, so several changes can be made to fall into the same step.
 */
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class ModalTests : UiFixture
{
    /// <summary>
    /// Shared with every Witness that Create makes; tests clear it to look at a single step.
    /// </summary>
    readonly List<string> calls = [];

    [Fact]
    public void A_popup_suspends_the_one_below_and_brings_it_back_when_it_closes()
    {
        var screen = Open("screen", ModalCategory.Screen);
        var a = Open("A");
        Assert.Equal(["screen shows", "A shows"], calls);

        calls.Clear();
        var b = Open("B");
        Assert.Equal(["B shows", "A suspends"], calls);

        calls.Clear();
        // This only marks the entity; the step does the closing, and afterwards the entity is no
        // longer enabled.
        b.isDestroyed = true;
        Host.Step();
        Assert.Equal(["A resumes", "B hides"], calls);
        Assert.False(b.isEnabled);
        Assert.True(a.isTopModal);
        // Each category has its own stack, so the popups never appear in the screen's. The history
        // holds both kinds, with the topmost last.
        Assert.Equal(
            [screen],
            Contexts.app.GetEntityWithModalStack(ModalCategory.Screen)!.modalStack.Value
        );
        Assert.Equal([screen, a], Contexts.game.modalHistory.Value);
    }

    [Fact]
    public void Of_two_popups_opened_at_once_the_later_is_on_top_and_the_earlier_waits()
    {
        // Both exist before the first step, so A is covered before it could show. It gets no call
        // until B closes, and then it is resumed without ever having been shown.
        var a = Create("A");
        var b = Create("B");
        Host.Step();
        Assert.Equal(["B shows"], calls);
        b.isDestroyed = true;
        Host.Step();
        Assert.Equal(["B shows", "A resumes", "B hides"], calls);
        Assert.True(a.isTopModal);
    }

    [Fact]
    public void Closing_and_opening_at_once_leaves_the_one_below_suspended()
    {
        Open("A");
        var b = Open("B");
        // The closing of B and the arrival of C fall into one step, so A must not come up in
        // between: no "A resumes" may appear.
        b.isDestroyed = true;
        Create("C");
        calls.Clear();
        Host.Step();
        Assert.Equal(["C shows", "A suspends", "B hides"], calls);
    }

    [Fact]
    public void A_screen_hides_the_games_interface_until_the_last_one_is_closed()
    {
        var a = Open("A");
        var b = Open("B", ModalCategory.Screen);
        Assert.NotEmpty(Contexts.game.gameUiBlockers.Value);
        // Closes A but leaves the screen B, so the game's interface stays blocked until B goes
        // too.
        ModalService.Instance.CloseAllPopups();
        Host.Step();
        Assert.True(ModalService.Instance.HasAnyModalUi);
        Assert.NotEmpty(Contexts.game.gameUiBlockers.Value);
        b.isDestroyed = true;
        Host.Step();
        Assert.Empty(Contexts.game.gameUiBlockers.Value);
        Assert.False(a.isEnabled);
    }

    [Fact]
    public void A_view_whose_entity_ends_unnoticed_goes_too()
    {
        var a = Open("A");
        var view = (StageView)a.view.Value;
        // Ends the entity directly, without the mark that the other tests set, so no closing is
        // announced. The view must be gone after two steps.
        a.Destroy();
        Host.Step();
        Host.Step();
        Assert.False(view.IsAlive);
    }

    GameEntity Open(string name, ModalCategory category = ModalCategory.Popup)
    {
        var entity = Create(name, category);
        Host.Step();
        return entity;
    }

    GameEntity Create(string name, ModalCategory category = ModalCategory.Popup)
    {
        var entity = Contexts.game.CreateEntity();
        entity.AddModalCategory(category);
        entity.isModal = true;
        var view = ViewAssets.Make<Witness>(name);
        // A Witness begins with a list of its own, so it must get the shared one before a step can
        // show it, or its calls would be lost to the test.
        view.Calls = calls;
        // The new view hangs under the game canvas, which must exist already.
        view.Node.SetParent(Contexts.game.gameCanvasEntity!.view.Value.Node);
        view.Link(Contexts, entity);
        entity.AddView(view);
        entity.AddAsset(name);
        return entity;
    }

    sealed class Witness : ModalStageView
    {
        public List<string> Calls { get; set; } = [];

        public override void Show(Action<ModalStageView>? onComplete = null) =>
            Note("shows", onComplete);

        public override void Hide(Action<ModalStageView>? onComplete = null) =>
            Note("hides", onComplete);

        public override void Suspend(Action<ModalStageView>? onComplete = null) =>
            Note("suspends", onComplete);

        public override void Resume(Action<ModalStageView>? onComplete = null) =>
            Note("resumes", onComplete);

        void Note(string call, Action<ModalStageView>? onComplete)
        {
            Calls.Add($"{Name} {call}");
            // Reports completion at once, so whoever waits for the end of an animation can go on
            // within the same step.
            onComplete?.Invoke(this);
        }
    }
}
