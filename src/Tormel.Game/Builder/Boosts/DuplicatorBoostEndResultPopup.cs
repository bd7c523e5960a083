namespace Tormel.Game.Builder.Boosts;

/// <summary>The duplicator has run out: so many things came out of nothing.</summary>
[ViewAsset("DuplicatorBoostEndResultPopup")]
public sealed class DuplicatorBoostEndResultPopup : SimplePopup
{
    protected override void Build()
    {
        Figure("builder/crate-8", 560);
        Add(
            Kit.Title(Localization.KeyBuilderCopiesDoneTitle),
            Kit.Copy(
                Localization.Current.BuilderCopiesDoneText(
                    Kit.Grouped(Contexts.brisquell.duplicatorObjectCount.Value)
                )
            ),
            MainAnswer(Localization.KeyFilmGotIt, () =>
                Contexts.brisquell.ReplaceDuplicatorObjectCount(0)
            )
        );
    }
}
