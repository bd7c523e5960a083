using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Skins.Progressive;

/// <summary>
/// A look for the whole game that can be switched on from outside: its own theme, sky, golden blocks and skins.
/// </summary>
sealed class ProgressiveFeature : Feature
{
    const string Theme = "Progressive";

    readonly GameContext game;

    /// <summary>What the player chose while the look was on, by what it dresses.</summary>
    readonly Dictionary<string, string> choices = [];

    public ProgressiveFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new AtStart(ProgressiveService.IsProgressiveEnabled ? PutOn : TakeOff));
        Add(game.On(GameMatcher.SkinSelected.Added(), KeepChoices));
    }

    void PutOn()
    {
        ThemesService.Instance.Use(Theme);
        game.ReplaceGoldenBlockCurrentModel(Configs.TormelProgressive.GoldenBlockModel);
    }

    /// <summary>
    /// Skins of the look go with it. The saved game still knows them, so that they are worn again when the look returns.
    /// </summary>
    void TakeOff()
    {
        Leave(SkinType.Blocks, Configs.TormelSkins.DefaultBlockSkinId);
        Leave(SkinType.Trails, "Trail1Default");
        Leave(SkinType.Tap, "TapDefault");
    }

    /// <summary>Nobody is told: it isn't the player's choice.</summary>
    void Leave(string type, string id)
    {
        if (
            game.GetEntityWithSkinSelected(type) is { skinSelected: var choice }
            && game.GetEntityWithSkinId(choice.Id)?.skinUnlockType.Value
                == SkinUnlockType.Progressive
        )
        {
            choices[type] = choice.Id;
            choice.Id = id;
        }
    }

    /// <summary>The first step has just saved what is worn now.</summary>
    void KeepChoices(List<GameEntity> entities)
    {
        foreach (var (type, id) in choices)
            SkinSaves.Selected[type] = id;
        choices.Clear();
    }
}
