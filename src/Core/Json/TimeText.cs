using System.Text;

namespace Pallmere.Core.Json;

/// <summary>Reads the text of a date or a time span from left to right.</summary>
internal ref struct TimeText(ReadOnlySpan<byte> text)
{
    private readonly ReadOnlySpan<byte> _text = text;
    private int _position;

    /// <summary>Reads a year, a month, a day, or a day with its time. Anything after the time zone is ignored.</summary>
    public DateTime ReadDateTime()
    {
        var length = _text.Length;
        if (length is not (4 or 7 or 10 or >= 19))
            throw Invalid();

        var year = ReadDigits(4);
        var month = length > 4 ? ReadPart('-') : 1;
        var day = length > 7 ? ReadPart('-') : 1;
        try
        {
            return length <= 10 ? new DateTime(year, month, day) : ReadTimeOfDay(year, month, day);
        }
        catch (ArgumentOutOfRangeException exception)
        {
            throw Invalid(exception);
        }
    }

    public TimeSpan ReadTimeSpan()
    {
        var isNegative = TryRead('-');
        var untilColon = _text[_position..].IndexOf((byte)':');
        var dayDigits = _text[_position..Math.Max(_position, _position + untilColon)].IndexOf((byte)'.');
        Int128 days = 0;
        if (dayDigits >= 0)
        {
            days = ReadDigits(dayDigits);
            _position++;
        }

        var time = new TimeSpan(ReadDigits(2), ReadPart(':'), ReadPart(':')).Ticks + ReadFraction();
        var ticks = days * TimeSpan.TicksPerDay + time;
        ticks = isNegative ? -ticks : ticks;
        return ticks >= long.MinValue && ticks <= long.MaxValue ? new TimeSpan((long)ticks) : throw Invalid();
    }

    private DateTime ReadTimeOfDay(int year, int month, int day)
    {
        var time = new DateTime(year, month, day, ReadPart('T'), ReadPart(':'), ReadPart(':')).AddTicks(ReadFraction());
        if (TryRead('Z'))
            return DateTime.SpecifyKind(time, DateTimeKind.Utc);

        var isWest = TryRead('-');
        if (!isWest && !TryRead('+'))
            return time;

        var hours = ReadDigits(2);
        _position++;
        var offset = new TimeSpan(hours, ReadDigits(2), 0);
        return DateTime.SpecifyKind(isWest ? time + offset : time - offset, DateTimeKind.Utc).ToLocalTime();
    }

    /// <summary>Reads the ticks within the second. Digits after the seventh are ignored.</summary>
    private long ReadFraction()
    {
        if (!TryRead('.'))
            return 0;

        var ticks = 0L;
        for (var unit = TimeSpan.TicksPerSecond / 10; _position < _text.Length && char.IsAsciiDigit((char)_text[_position]); unit /= 10)
            ticks += (_text[_position++] - '0') * unit;

        return ticks;
    }

    private int ReadPart(char separator) => TryRead(separator) ? ReadDigits(2) : throw Invalid();

    private int ReadDigits(int count)
    {
        var value = 0L;
        for (; count > 0; count--, _position++)
        {
            if (_position >= _text.Length || !char.IsAsciiDigit((char)_text[_position]) || value > int.MaxValue / 10)
                throw Invalid();

            value = value * 10 + _text[_position] - '0';
        }

        return (int)value;
    }

    private bool TryRead(char character)
    {
        if (_position >= _text.Length || _text[_position] != character)
            return false;

        _position++;
        return true;
    }

    private readonly JsonFormatException Invalid(Exception? cause = null) =>
        new($"invalid datetime format. value:{Encoding.UTF8.GetString(_text)}", cause);
}
