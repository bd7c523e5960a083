using Tormel.Game.Ui.Settings;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Services.Analytics;

/// <summary>The way to the privacy panel, in the settings.</summary>
static class PrivacySetting
{
    public static void Add() =>
        SettingsSections.Add(static () =>
            SettingsRow(
                "shield",
                Localization.KeySettingsGdprOptOutButton,
                Icon("forward", 48),
                Kestrune.ShowSettingsView
            )
        );
}
