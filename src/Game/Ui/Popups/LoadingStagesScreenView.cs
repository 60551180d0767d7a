namespace Pallmere.Game.Ui;

/// <summary>Covers the world during a journey between stages.</summary>
public sealed class LoadingStagesScreenView : GameUiView
{
    /// <summary>The world can't be seen any more.</summary>
    public readonly record struct FadeInAnimationFinishedEvent : IMessage;
}
