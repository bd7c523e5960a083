using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pointing;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Scenes.Clumsy;

/// <summary>Watches every step of a game for how long nothing on the screen answers a player.</summary>
public sealed class Unrest
{
    const int StepsBetweenLooks = 6;

    /// <summary>What a player waits without wondering, and one who watches a celebration.</summary>
    const double Patience = 1.3;
    const double PatienceAtEnd = 4;

    readonly Host host;
    readonly Action<string> complain;
    readonly List<Element> elements = [];
    double answeredAt;
    bool answeredLastTime;
    bool hasComplained;
    bool wasEnd;

    public Unrest(Host host, Action<string> complain)
    {
        this.host = host;
        this.complain = complain;
        host.Updated += Look;
    }

    void Look()
    {
        // As long as all is well a look now and then will do.
        if (host.Clock.Frame % StepsBetweenLooks != 0 && answeredLastTime)
            return;
        var now = host.Clock.UnscaledTime;
        answeredLastTime = SomethingAnswers();
        // The next level, too, is an answer.
        var isNext = wasEnd && !IsEnd;
        wasEnd = IsEnd;
        if (answeredLastTime || isNext)
        {
            answeredAt = now;
            hasComplained = false;
        }
        else if (!hasComplained && now - answeredAt > (IsEnd ? PatienceAtEnd : Patience))
        {
            hasComplained = true;
            complain($"Nothing has answered for {now - answeredAt:0.0} s.");
        }
    }

    static bool IsEnd =>
        Contexts.sharedInstance.game
            is { isLevelCompleteRequested: true }
                or { isLevelComplete: true }
                or { isLevelFailed: true };

    bool SomethingAnswers()
    {
        // Who learns to turn the pile can do just that.
        if (
            !BlockInteraction.IsDisabled(Contexts.sharedInstance)
            || Contexts.sharedInstance.game is { hasTutorialStep: true, tutorialStep.Value: 1 }
            // Who has hidden the interface brings it back with a tap into the sky.
            || (Contexts.sharedInstance.game.isHideGameUi && !ModalService.Instance.HasAnyModalUi)
        )
            return true;
        elements.Clear();
        foreach (var root in host.Interface.Roots)
            root.CollectInChildren(elements);
        return elements.Exists(element =>
            element is IFocusable { TakesFocus: true }
            && element.Holds(host.Interface.Find(element.ScreenRect.Center))
        );
    }
}
