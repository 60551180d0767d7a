/*
 * Holds the name and look of one friend in a referral.
 */
namespace Pallmere.Game.Server;

public readonly record struct FriendReferralInfo(string PlayerName, ZonePlayerCustomizationState PlayerCustomization);
