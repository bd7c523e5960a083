using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Modes.Endless;

namespace Tormel.Game.Main.Dock;

/// <summary>What stands in the dock. A feature that grows puts its own button in the place of the one here.</summary>
public static class DockButtons
{
    const int ChallengesLevel = 10;

    static readonly Dictionary<ButtonType, FeatureButton> buttons = [];

    static GameContext Game => Contexts.sharedInstance.game;

    static DockButtons()
    {
        SetDefaults();
        Statics.OnReset(SetDefaults);
    }

    public static FeatureButton Get(ButtonType type) => buttons[type];

    public static void Set(ButtonType type, FeatureButton button) => buttons[type] = button;

    static void SetDefaults()
    {
        buttons[ButtonType.LevelSelect] = Opening(
            "levels",
            Localization.KeyTormelMainMenuButtonTitleLevels,
            "LevelCategoriesScreenNewUI"
        ) with
        {
            OpensAt = static () => Configs.Tormel.MainMovesStartLevel + 1,
            MayOpen = static () => Configs.Tormel.LevelCategoriesEnabled,
            HasNews = static () => !Game.isLevelCategoriesSeen,
        };
        buttons[ButtonType.Skins] = Opening(
            "skins",
            Localization.KeyTormelMainMenuButtonTitleSkins,
            "Custom SkinScreen NewUI"
        ) with
        {
            OpensAt = static () => Configs.Skin.SkinUnlockLevel,
            HasNews = static () => DockNews.OfSkins,
        };
        buttons[ButtonType.Home] = new("home", Localization.KeyDockHome, RunningChallenge.GoHome);
        buttons[ButtonType.Challenges] = Opening(
            "trophy",
            Localization.KeyTormelMainMenuButtonTitleChallenges,
            "Tormel ChallengesScreenNewUI",
            static () => Game.ReplaceCurrentChallengeCategory(ChallengeCategory.Normal)
        ) with
        {
            OpensAt = static () => ChallengesLevel,
            HasNews = static () => DockNews.OfChallenges,
        };
        buttons[ButtonType.Endless] = new(
            "endless",
            Localization.KeyTormelMainMenuButtonTitleEndless,
            EndlessService.StartEndlessMode
        )
        {
            OpensAt = static () => Configs.TormelEndless.UnlockLevel,
            HasNews = static () => DockNews.OfEndless,
            MayOpen = static () => Configs.TormelEndless.EndlessEnabled,
        };
    }

    /// <summary>A button that opens a screen between the game and the dock.</summary>
    /// <param name="prepare">Says what the screen is to show first.</param>
    public static FeatureButton Opening(
        string icon,
        string name,
        string screen,
        Action? prepare = null
    ) => new(icon, name, () =>
        {
            ModalService.Instance.LeavePopups();
            prepare?.Invoke();
            Game.CreateGamePopup(screen);
        }) { Screen = screen };
}
