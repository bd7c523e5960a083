/*
 * Puts a field for the player's name above seven rows of the all-time list, and starts the climb a
 * moment after the popup is there. A new name goes both to the game and to the list.
 */
using Tormel.Game.Features.League.Profile;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>The all-time list of the endless mode, and the name under which the player stands in it.</summary>
public sealed class EndlessListPopup : SimplePopup
{
    const float ClimbTime = 0.8f;

    protected override void Build()
    {
        // Made before the name field, which reads the player's line: the standings inside the list
        // put that line into the game.
        var list = new EndlessLeaderboardView(rowCount: 7);
        Add(
            Heading(
                Title(Localization.KeyEndlessListTitle),
                Subtitle(Localization.KeyEndlessListSubtitle)
            ),
            PlayerName
                .Field(
                    Contexts.game.leaderboardPlayer.Value.Name,
                    Localization.Current.LeaderboardDefaultName,
                    name =>
                    {
                        Rename(name);
                        // The list shows its own copy of the player, so it has to be told.
                        list.Rename(name);
                    }
                )
                .Sized(784, 104),
            list,
            MainAnswer(Localization.KeyAnswerGoOn)
        );
        At(ClimbTime, () => list.Climb(Scope));
    }

    void Rename(string name) =>
        Contexts.game.ReplaceLeaderboardPlayer(
            Contexts.game.leaderboardPlayer.Value with
            {
                Name = name,
            }
        );
}
