/*
 * Checks how times and large numbers are written and how a validated input field judges its text.
 * The formatter tests supply the unit letters as texts and compare whole strings, including blanks
 * at the end. The field test builds a real template, types into it and compares its labels, its
 * error bubble and its answer to the caller.
 */
using Pallmere.Engine.Canvas.Typography;

namespace Pallmere.Game.Tests;

public sealed class TextTests : UiStage
{
    /// <summary>
    /// 3725 is 1h 2m 5s, cut after the minutes unless the long form is asked for; 93784 is 1d 2h 3m
    /// 4s. Zero minutes after an hour are written, zero seconds after a minute are not, and the
    /// blank after the last unit stays.
    /// </summary>
    [Theory]
    [InlineData(0, false, "0s")]
    [InlineData(60, false, "1m ")]
    [InlineData(61, false, "1m 1s")]
    [InlineData(3600, false, "1h 0m ")]
    [InlineData(3725, false, "1h 2m ")]
    [InlineData(3725, true, "1h 2m 5s")]
    [InlineData(93784, false, "1d 2h ")]
    [InlineData(93784, true, "1d 2h 3m 4s")]
    public void A_time_shows_its_two_largest_units_or_all(long seconds, bool isLong, string text)
    {
        ShowTimeUnits();
        Assert.Equal(text, StringViewFormatter.TimeToString(seconds, null, isLong));
    }

    [Fact]
    public void Only_the_numbers_of_a_time_get_the_size()
    {
        ShowTimeUnits();
        Assert.Equal("<size=40>1</size>m <size=40>1</size>s", StringViewFormatter.TimeToString(61, 40, false));
    }

    /// <summary>
    /// Parting starts at four digits, and a negative number is left unparted.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1 000")]
    [InlineData(1234567, "1 234 567")]
    [InlineData(-1234567, "-1234567")]
    public void Large_numbers_are_parted_by_blanks(int value, string text) =>
        Assert.Equal(text, StringViewFormatter.IntToStringSeparator(value));

    /// <summary>
    /// The limits are 3 and 6 letters. "An" is too short, "A!na" fails the caller's own rule, and
    /// an empty text is invalid but shows no fault.
    /// </summary>
    [Theory]
    [InlineData("Anna", "", true, "4/6")]
    [InlineData("An", "short", false, "2/6")]
    [InlineData("A!na", "signs", false, "4/6")]
    [InlineData("", "", false, "0/6")]
    public void A_checked_field_tells_what_is_wrong_and_whether_the_text_will_do(string text, string fault, bool isValid, string count)
    {
        ShowTexts(("SocialLogin.ErrorTooShort", "short"), ("SocialLogin.CharacterLimit", "{0}/{1}"));
        var view = Write("""
            <Screen view="EmptyPopup"><Box component="GenericValidatedTextView">
              <Input id="_textField" /><Label id="_characterLimitLabel" />
              <Box id="_errorBubble"><Label id="_errorText" /></Box>
            </Box></Screen>
            """).GetInChildren<GenericValidatedTextView>()!;
        var answers = new List<bool>();
        view.SetData(answers.Add, entered => entered.Contains('!') ? "signs" : "", "Bert", 3, 6);
        // Drops anything answered for the starting text "Bert", so that one answer to the new text
        // remains.
        answers.Clear();

        view.Text = text;
        // The bubble is hidden when nothing is wrong, so inactive labels are included. The
        // underscore leaves out labels that belong to the input itself.
        var labels = view.SceneObject.GetAllInChildren<Label>(includeInactive: true).Where(label => label.SceneObject.Name.StartsWith('_'));
        Assert.Equal([count, fault], labels.Select(label => label.Text));
        Assert.Equal(fault != "", view.SceneObject.Find("_errorBubble")!.ActiveSelf);
        Assert.Equal([isValid], answers);
    }

    private static void ShowTimeUnits() => ShowTexts(
        ("ui.DateTime.daysShort", "d"), ("ui.DateTime.hoursShort", "h"), ("ui.DateTime.minutesShort", "m"), ("ui.DateTime.secondsShort", "s"));

    private static SceneObject Write(string template)
    {
        ScreenContent.Open();
        // Templates stay registered between the cases, so it is added once. A caller with another
        // template would still get the first.
        if (UiTemplates.Find("Field") == null)
            UiTemplates.Add("Field", "Field.xml", () => template);
        Assert.Empty(UiTemplates.Find("Field")!.Check());
        return UiTemplates.Find("Field")!.Template.Instantiate();
    }
}
