using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Some boards have something new, which is explained at the first visit.</summary>
sealed class LateGameTutorialPopupSystem(Contexts contexts) : IInitializeSystem
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void Initialize() => BoardOpeners.Add(10, () => FindNews() != null, Explain);

    TutorialPopupDefinition? FindNews() =>
        Configs.Brisquell.TutorialPopups.FirstOrDefault(news =>
            news.BoardKey == builder.loadedBoard.Value.SaveKey && !Host.Current.Store.Has(news.Key)
        );

    void Explain()
    {
        var news = FindNews()!;
        Host.Current.Store.SetInt(news.Key, 1);
        builder.CreateGamePopup(news.PathToView);
    }
}
