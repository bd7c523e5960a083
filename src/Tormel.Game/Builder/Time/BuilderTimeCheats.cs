using Tormel.Game.Base.Developer;

namespace Tormel.Game.Builder.Time;

public sealed class BuilderTimeCheats : ICorvaneDebugOption
{
    public void AdvanceBuilderClockByAMinute() => TickCurrentTimeSystem.AdvanceCheatTime();
}
