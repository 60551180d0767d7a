namespace Pallmere.Game.Diagnostics;

/// <summary>The link through which the game was opened.</summary>
/// <param name="FriendReferral">The account that invited the player.</param>
public readonly record struct DeepLink(string? Market, int? FriendReferral);
