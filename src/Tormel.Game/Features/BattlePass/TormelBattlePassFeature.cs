/*
 * Puts the season pass together from its parts in a fixed order. Token sources and token blocks
 * create entities for received tokens, TokensFeature turns them into levels, and TokenScreen shows
 * the result.
 */
using Tormel.Game.Base.Systems;
using Tormel.Game.Features.BattlePass.Booster;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Screens;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.TokenBlocks;
using Tormel.Game.Features.BattlePass.Tokens;

namespace Tormel.Game.Features.BattlePass;

/// <summary>The season pass: tokens, levels and two tracks of prizes. The booster counts before tokens are added up.</summary>
sealed class TormelBattlePassFeature : Feature
{
    public TormelBattlePassFeature(Contexts contexts)
    {
        Add(
            new ContextFeature(
                new BattlePassEventSystems(contexts),
                new BattlePassCleanupSystems(contexts)
            )
        );
        Add(new SeasonFeature(contexts));
        Add(new SeasonPopups(contexts));
        Add(new Reminders(contexts));
        Add(new TokensBooster(contexts));
        Add(new TokenSources(contexts));
        Add(new TokenBlocksFeature(contexts));
        // Stays behind the sources and token blocks, so that tokens they create in a step are
        // there when it looks for them.
        Add(new TokensFeature(contexts));
        Add(new TokenScreen());
        Add(new SeasonButton(contexts));
    }
}
