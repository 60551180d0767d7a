namespace Pallmere.Game.Ui;

/// <summary>Stands in for a screen without a template, and reports its closing under that screen's name.</summary>
public sealed class DummyScreen : GameUiView
{
    [UiRef] public Label HeadlineText = null!;

    public override void SetInitialData(IUiData? viewData)
    {
        var missing = ((DummyScreenUiData)viewData!).UiViewType;
        HeadlineText.Text = missing.Name;
        foreach (var button in SceneObject.GetAllInChildren<CloseUiCommandButton>())
            button.View = missing;
    }

    public readonly record struct DummyScreenUiData(UiViewType UiViewType) : IUiData;
}

/// <summary>A screen whose template needs no code but to open and close.</summary>
public sealed class EmptyScreen : GameUiView;

/// <inheritdoc cref="EmptyScreen"/>
[Spare]
public sealed class DummyUiPresenter : GameUiView;
