namespace Tormel.Game.Ui.Look;

/// <summary>Another language changes every text that is there.</summary>
public sealed class TranslateInterfaceSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.Localization.Added())
{
    protected override bool Filter(AppEntity entity) => true;

    protected override void Execute(List<AppEntity> entities) =>
        ThemedInterface.Translate(Host.Current.Interface);
}
