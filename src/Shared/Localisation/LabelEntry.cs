namespace Com.Tarvosk.Core.Frontend.Localization;

public abstract class LabelEntry : TextEntry
{
    public Label? Text { get; set; }

    public override string GetName() => Text.IsAlive() ? Text.SceneObject.Name : "";

    public override bool IsTextSet() => Text.IsAlive();

    public override void SetText(string text) => Text!.Text = text;
}
