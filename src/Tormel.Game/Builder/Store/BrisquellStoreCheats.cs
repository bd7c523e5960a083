using Tormel.Game.Base.Developer;

namespace Tormel.Game.Builder.Store;

public sealed class BrisquellStoreCheats : ICorvaneDebugOption
{
    public void GemsForBreaksStartAnew() => ResolveStoreOfferRewardedVideoSystem.StartAnew();

    public void MonthOfGemsMoveToNextDay() => MonthPack.Skip(1);

    public void MonthOfGemsMoveToPreviousDay() => MonthPack.Skip(-1);
}
