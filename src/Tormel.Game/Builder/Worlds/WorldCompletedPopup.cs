/*
 * Tells the player that the selected world is finished and offers the ways on. Build asks
 * WorldUnlocks for the level of the next world: if it is reached, the main button requests the
 * prestige that PrestigeSystem carries out; otherwise it leaves the builder through the loading
 * screen. Staying is possible in both cases.
 */
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Worlds;

/// <summary>A world is finished. The next one may wait for a level of the puzzle.</summary>
[ViewAsset("WorldCompletedPopup")]
public sealed class WorldCompletedPopup : SimplePopup
{
    protected override void Build()
    {
        // World 0 asks for the level of world 1; LevelOf gives 0 when none is listed.
        var level = WorldUnlocks.LevelOf(Contexts, Contexts.brisquell.selectedWorld.Value + 1);
        // Stored on showing, whatever the answer, so CollectBoardSystem doesn't open the map for
        // this end again. The map's own button still leads here.
        WorldFeature.EndSeen.Value = Contexts.brisquell.selectedWorld.Value;
        Celebrate();
        Figure("mascot");
        Add(Kit.Title(Localization.KeyBuilderWorldDoneTitle));
        if (WorldUnlocks.IsReached(level))
            Add(
                Kit.Copy(Localization.KeyBuilderWorldDoneText),
                WhatChanges(),
                At(0.3f, MainAnswer(Localization.KeyBuilderWorldPlay, SetSail))
            );
        else
            Add(
                Kit.Copy(Localization.Current.BuilderWorldDoneLocked(Kit.Grouped(level))),
                At(0.3f, MainAnswer(Localization.KeyBuilderWorldBack, Leave))
            );
        Add(At(0.3f, Answer(Localization.KeyBuilderWorldStay, Stay)));
    }

    /// <summary>Nobody sails back, so the player should know before. <see cref="PrestigeSystem"/> does as it says.</summary>
    static Well WhatChanges()
    {
        var lines = Kit.Column(
            Line("retry", Localization.KeyBuilderWorldStartsOverText),
            Line("check", Localization.KeyBuilderWorldComesAlongText)
        );
        lines.Across = Align.Stretch;
        lines.Spacing = 28;
        return Kit.Well(lines.Growing());

        static Row Line(string icon, string text)
        {
            var words = new UiLabel(text, UiLabelStyle.Caption)
            {
                Align = TextAlign.Left,
                Wraps = true,
            };
            return Kit.Row(Kit.Icon(icon, 64, Tones.Accent), words.Growing());
        }
    }

    void Stay()
    {
        // The map lies beneath, and CollectBoardSystem had set the input to None before opening
        // it; without the second step the board would stay without input.
        ModalService.Instance.CloseModal<WorldMainScreenView>();
        Contexts.input.ReplaceBrisquellInputState(InputState.All);
    }

    void SetSail() => Contexts.brisquell.CreateEntity().isRequestPrestige = true;

    void Leave() =>
        LoadingScreenService.ShowLoadingScreen(Contexts, BrisquellService.Instance.Stop);
}
