namespace Pallmere.Game.Social;

/// <summary>A question in front of the guild's screen.</summary>
public abstract class GuildQuestionView : Component
{
    [UiRef] public Button YesButton = null!;
    [UiRef] public Button NoButton = null!;

    private Action? _onYes;

    protected void Ask(Action onYes)
    {
        _onYes = onYes;
        SceneObject.ActiveSelf = true;
    }

    protected override void OnCreated()
    {
        NoButton.Clicked.Add(() => SceneObject.ActiveSelf = false);
        YesButton.Clicked.Add(() =>
        {
            SceneObject.ActiveSelf = false;
            _onYes?.Invoke();
        });
    }
}
