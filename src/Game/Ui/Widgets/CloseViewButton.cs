namespace Pallmere.Game.Ui;

/// <summary>Closes the screen that contains it.</summary>
public sealed class CloseViewButton : Component
{
    [UiRef(Own = true)] private readonly Button _button = null!;

    protected override void OnCreated() => _button.Clicked.Add(() => SceneObject.GetInParents<GameUiView>()!.CloseView());
}
