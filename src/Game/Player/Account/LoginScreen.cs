namespace Pallmere.Game.Player;

/// <summary>Lets a tester choose how the game starts.</summary>
public sealed class LoginScreen : GameUiView
{
    public readonly record struct LoginConfigurationSelectedEvent(LoginConfiguration Configuration) : IMessage;
}
