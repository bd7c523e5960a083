using Tormel.Game.Base.App;
using Tormel.Game.Base.Time;

namespace Tormel.Game.Features.Progression.ChallengeLives;

/// <summary>Lets the lives for challenges grow back. Without them it does nothing.</summary>
sealed class LifeFeature : Feature
{
    public LifeFeature() => Add(new GrowLivesSystem());

    sealed class GrowLivesSystem : IInitializeSystem, IExecuteSystem, ITearDownSystem
    {
        Scope? scope;

        public void Initialize()
        {
            if (!LifeService.IsOn)
                return;
            LifeService.Load();
            scope = Host.Current.Scope.Child("lives");
            CorvaneService.Instance.Saving += LifeService.Save;
            scope.OnEnd(static () => CorvaneService.Instance.Saving -= LifeService.Save);
            _ = new AwayTime(scope, LifeService.LastSeen, LifeService.Refill);
        }

        public void Execute()
        {
            if (scope != null)
                LifeService.Tick(Host.Current.Clock.Delta);
        }

        public void TearDown() => scope?.End();
    }
}
