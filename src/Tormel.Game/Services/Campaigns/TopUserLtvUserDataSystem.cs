namespace Tormel.Game.Services.Campaigns;

sealed class TopUserLtvUserDataSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.TopUserLtvSent.AddedOrRemoved()),
        IInitializeSystem
{
    public void Initialize() =>
        contexts.app.isTopUserLtvSent = CampaignSaves.TopUserSent.Value == 1;

    protected override bool Filter(AppEntity entity) => true;

    protected override void Execute(List<AppEntity> entities) =>
        CampaignSaves.TopUserSent.Value = contexts.app.isTopUserLtvSent ? 1 : 0;
}
