using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Leads from one lesson to the next.</summary>
sealed class CreateTutorialViewSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellTutorialEntity>(
        contexts.brisquellTutorial,
        BrisquellTutorialMatcher.RequestStateChange.Added()
    )
{
    protected override void Trigger()
    {
        var tutorial = contexts.brisquellTutorial;
        var lessons = Configs.Brisquell.TutorialStateDefinitions;
        var next = tutorial.hasCurrentState
            ? lessons
                .SkipWhile(lesson => lesson.State != tutorial.currentState.Value)
                .Skip(1)
                .FirstOrDefault()
            : lessons[0];
        if (next == null)
        {
            End();
            return;
        }
        tutorial.ReplaceCurrentState(next.State);
        contexts.input.ReplaceBrisquellInputState(next.Input);
        contexts.brisquell.CreateGameCanvasView(next.PathToView);
    }

    void End()
    {
        contexts.brisquellTutorial.RemoveCurrentState();
        contexts.brisquell.isSaveSystemEnabled = true;
        contexts.input.ReplaceBrisquellInputState(InputState.All);
    }
}
