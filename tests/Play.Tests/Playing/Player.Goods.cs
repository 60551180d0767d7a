namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>Returns a list that receives all messages of a type from now on.</summary>
    public List<T> Listen<T>() where T : IMessage
    {
        var heard = new List<T>();
        Services.MessageHub.Subscribe<T>(heard.Add, heard);
        return heard;
    }

    /// <summary>Returns the texts of an element and its children, without tags.</summary>
    public static List<string> TextsOf(Component element) =>
    [
        .. element.SceneObject.GetAllInChildren<Label>()
            .Select(static label => System.Text.RegularExpressions.Regex.Replace(label.Text, "<.*?>", ""))
            .Where(static text => text != ""),
    ];

    public void Hover(SceneObject element) => Robot.Move(PlaceOf(element).X, PlaceOf(element).Y);

    /// <summary>Points at the element until its tooltip contains these texts, and moves the mouse away again.</summary>
    public IEnumerator ReadTooltip<TView>(Component element, params string[] texts) where TView : TooltipView
    {
        Hover(element.SceneObject);
        yield return UntilOpen<TView>();
        Assert.Superset(texts.ToHashSet(), TextsOf(Screen<TView>()).ToHashSet());
        Robot.Move(0, 0);
        yield return UntilClosed<TView>();
    }
}
