namespace Pallmere.Game.Social;

/// <summary>
/// Remembers the player's lines until the server has sent them back. A silent connection takes lines and loses them, so they are written
/// into the input field again.
/// </summary>
/// <param name="countOwnLines">Returns the number of the player's lines in the chat.</param>
internal sealed class SentLines(InputField field, Func<int> countOwnLines)
{
    private readonly List<string> _lines = [];
    private int _ownLinesBefore;
    private string _draft = "";
    private string _returned = "";

    public bool HasOpen => Open.Any();

    private IEnumerable<string> Open => _lines.Skip(countOwnLines() - _ownLinesBefore);

    public void Add(string line)
    {
        // A returned line is part of what the player has now sent.
        if (_returned != "" || !HasOpen)
            Clear();
        _lines.Add(line);
    }

    /// <summary>Writes the lines that are still missing into the field, before whatever the player has written since.</summary>
    public void Return()
    {
        if (field.Text != _returned)
            _draft = field.Text;
        field.Text = _returned = string.Join(' ', Open.Append(_draft).Where(static text => text != ""));
    }

    public void Clear()
    {
        _lines.Clear();
        _ownLinesBefore = countOwnLines();
        _draft = _returned = "";
    }
}
