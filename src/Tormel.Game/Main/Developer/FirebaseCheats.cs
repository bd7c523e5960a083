using System.ComponentModel;
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Main.Developer;

/// <summary>Makes errors on purpose, to see that the game tells them and goes on.</summary>
[Category("Firebase")]
public sealed class FirebaseCheats : ICorvaneDebugOption
{
    CrashlyticsTester? tester;

    public void StartCrashlyticsTester()
    {
        StopCrashlyticsTester();
        tester = new Node("CrashlyticsTester").Add(new CrashlyticsTester());
        Host.Current.Scene.Add(tester.Node);
    }

    public void StopCrashlyticsTester()
    {
        tester?.Node.Destroy();
        tester = null;
    }

    /// <summary>One error at once, then one every two seconds.</summary>
    sealed class CrashlyticsTester : Behaviour
    {
        const int UpdatesBetween = 120;

        int updatesBeforeException;

        protected override void OnUpdate()
        {
            if (updatesBeforeException > 0)
            {
                updatesBeforeException--;
                return;
            }
            updatesBeforeException = UpdatesBetween;
            throw new InvalidOperationException("Test exception - please ignore");
        }
    }
}
