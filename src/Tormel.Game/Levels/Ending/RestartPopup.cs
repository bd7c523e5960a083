using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Ending;

/// <summary>Asks before all removed blocks come back: the button stands close to others.</summary>
[ViewAsset(Asset)]
public sealed class RestartPopup : SimplePopup
{
    public const string Asset = "RestartPopup";

    protected override void Build()
    {
        Add(
            Emblem("retry"),
            Title(Localization.KeyGameMenuRestart),
            Copy(Localization.KeyGameMenuRestartCopy),
            MainAnswer(Localization.KeyLevelFailContinue, LevelRestart.FromLevel)
        );
        CloseButton();
    }
}
