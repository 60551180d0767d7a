namespace Pallmere.Game.Social;

/// <summary>Tells players when they are no longer members of their guild, though they haven't left it.</summary>
public interface IGuildMembershipService : IBaseService;
