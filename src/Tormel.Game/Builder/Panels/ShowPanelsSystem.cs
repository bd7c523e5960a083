namespace Tormel.Game.Builder.Panels;

/// <summary>Gives every thing of a kind its panel: <c>new ShowPanelsSystem(contexts, BrisquellMatcher.Dupe, () => new DupePanel())</c>.</summary>
sealed class ShowPanelsSystem(
    Contexts contexts,
    Matcher<BrisquellEntity> kind,
    Func<BoardPanel> make
) : ReactiveSystem<BrisquellEntity>(contexts.brisquell, kind.Added())
{
    readonly Group<BrisquellEntity> things = contexts.brisquell.GetGroup(kind);

    protected override bool Filter(BrisquellEntity entity) =>
        things.Contains(entity) && !entity.isDestroyed && !entity.hasContextUi;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
            entity.Show(make());
    }
}
