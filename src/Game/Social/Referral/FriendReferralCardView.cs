namespace Pallmere.Game.Social;

/// <summary>The place on a screen that advertises inviting a friend.</summary>
public sealed class FriendReferralCardView : Component
{
    /// <summary>The screen on which it lies, for tracking.</summary>
    public string Source { get; private set; } = "";

    public void SetSource(string source) => Source = source;
}
