using Tormel.Game.Base.Developer;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Experts;

public sealed class BrisquellExpertsCheats : ICorvaneDebugOption
{
    public void RollNewCommonExpert() => Roll(1);

    public void RollNewRareExpert() => Roll(2);

    public void RollNewEpicExpert() => Roll(3);

    public void RollRareExpertWhoNeedsTheFirst() => Roll(2, condition: 0);

    public void RollEpicExpertWhoNeedsTheFirst() => Roll(3, condition: 0);

    public void RollTheFirstExpert() => Roll(1, expert: 0);

    static void Roll(int skills, int expert = -1, int condition = -1)
    {
        var contexts = Contexts.sharedInstance;
        if (contexts.brisquell.IsPlayed)
            ExpertService.Introduce(
                contexts,
                ExpertService.CreateExpertRoasterObject(contexts, skills, expert, condition)
            );
    }
}
