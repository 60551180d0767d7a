namespace Pallmere.Play.Tests;

/// <summary>This part fills in text fields and lists.</summary>
public sealed partial class Player
{
    /// <summary>Clicks the field and replaces its text.</summary>
    public IEnumerator Fill(Component field, string text)
    {
        yield return Click(field.SceneObject.GetInChildren<InputField>()!);
        Robot.Hit(KeyCode.A, KeyModifiers.Command);
        Robot.Type(text);
        yield return Robot.Frames(2);
    }

    /// <summary>Opens the list and clicks an option, which must be visible without scrolling.</summary>
    public IEnumerator Choose(Dropdown dropdown, string option)
    {
        yield return Click(dropdown);
        yield return Wait(0.2f);
        yield return Click(dropdown.Content.Children[dropdown.Options.IndexOf(option)].Get<Toggle>()!);
        yield return Wait(0.2f);
    }

    /// <summary>Waits for the popup that contains these words, and accepts it.</summary>
    public IEnumerator ReadPopup(string words)
    {
        yield return UntilOpen<GenericPopupView>();
        Assert.Contains(TextsOf(Screen<GenericPopupView>()), text => text.Contains(words));
        yield return Click<GenericPopupView>("GreenButton");
        yield return UntilClosed<GenericPopupView>();
    }

    public IEnumerator OpenSettings(SettingsView.TabType tab = SettingsView.TabType.Game)
    {
        yield return ClickHud("HudSettingsView");
        yield return UntilOpen<SettingsView>();
        yield return Click(Screen<SettingsView>().Tabs.Tabs[(int)tab]);
        yield return Wait(0.2f);
    }

    /// <summary>Carries out a step that restarts the game within the program, and waits until the game has started.</summary>
    public IEnumerator RestartingBy(IEnumerator step)
    {
        var before = Zone;
        yield return step;
        yield return Until(() => Zone != before && CanAct, what: "the game to restart");
    }
}
