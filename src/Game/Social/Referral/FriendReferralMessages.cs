namespace Pallmere.Game.Social;

public readonly record struct FriendReferralShareLinkEvent : IMessage;
