/*
 * Messages without data, which JoinGuildPresenter publishes when the player turns to founding or
 * searching a guild.
 */
namespace Pallmere.Game.Social;

public readonly record struct GuildCreateButtonClicked : IMessage;

public readonly record struct GuildSearchTeamButtonClicked : IMessage;
