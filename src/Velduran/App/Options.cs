/*
 * Turns the command line into a record that does not change afterwards. Parse walks through the
 * arguments once, and the local functions Text and Number take a switch's value by moving the same
 * index on. Whatever it cannot accept ends the parsing with a FormatException in the language of
 * the system, so no half-read options come back.
 */
using System.Globalization;
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The switches of the program: for tests, checks, and whoever wants to look at something quickly.</summary>
public sealed record Options
{
    /// <summary>
    /// Both texts list the same switches that Parse knows; a new one belongs in all three places.
    /// </summary>
    public static string Help => SystemLanguage.Say("""
        velduran [switches]
          --headless          play without a window, as fast as the machine allows
          --seconds N         end after N seconds of game time
          --speed X           play X times as fast
          --screenshot FILE   save the last picture
          --open NAME         open a screen by its name, for a throw-away player unless --data is given
          --open list         print every name and page
          --size WxH          open a window of this size
          --data FOLDER       keep the player's files there
          --seed N            fix the dice
        """, """
        velduran [opções]
          --headless          joga sem janela, tão rápido quanto a máquina permite
          --seconds N         termina depois de N segundos de jogo
          --speed X           joga X vezes mais rápido
          --screenshot FILE   salva a última imagem
          --open NAME         abre uma tela pelo nome, com um jogador descartável se não houver --data
          --open list         mostra todos os nomes e páginas
          --size WxH          abre uma janela deste tamanho
          --data FOLDER       guarda os arquivos do jogador nesta pasta
          --seed N            fixa os dados
        """);

    /// <summary>In pixels; graphics drivers end the program without a word when asked for far more.</summary>
    const int LongestSide = 8192;

    public bool Headless { get; init; }
    /// <summary>
    /// Infinity stands for no end. Number refuses infinity, so any accepted --seconds, even 0,
    /// makes the game unattended.
    /// </summary>
    public double Seconds { get; init; } = double.PositiveInfinity;
    public float Speed { get; init; } = 1;
    public string? Screenshot { get; init; }
    public string? Open { get; init; }
    public Point? Size { get; init; }
    public string? Data { get; init; }
    public int? Seed { get; init; }

    public bool AsksForList => Open == "list";

    /// <summary>Plays for a while and ends by itself: nobody is there to answer a question.</summary>
    public bool IsUnattended => Headless || double.IsFinite(Seconds);

    public static Options Parse(IReadOnlyList<string> args)
    {
        var options = new Options();
        for (int i = 0; i < args.Count; i++)
        {
            string name = args[i];
            // Moves the loop's index onto the value, so that the next turn does not read it as a
            // switch. The value is taken as it stands: "--open --headless" opens the name
            // "--headless" and does not turn the window off.
            string Text() => ++i < args.Count && args[i] != "" ? args[i] : throw Wrong($"{name} needs a value.", $"{name} precisa de um valor.");
            // The invariant culture reads 0.5 with a point in every language. NaN fails the
            // comparison with the least, and infinity the last test. In the message args[i] is
            // already the value, since Text has moved on.
            double Number(double least) =>
                double.TryParse(Text(), CultureInfo.InvariantCulture, out double number) && number >= least && double.IsFinite(number)
                    ? number : throw Wrong($"{name} needs a number from {least}, not '{args[i]}'.", $"{name} precisa de um número a partir de {least}, não '{args[i]}'.");

            // Each switch copies the options with one property changed, so the last of a repeated
            // one wins: "--seconds 5 --seconds 10" gives 10. The seed loses its fraction, 7.9
            // becoming 7.
            options = name switch
            {
                "--headless" => options with { Headless = true },
                "--seconds" => options with { Seconds = Number(0) },
                "--speed" => options with { Speed = (float)Number(0) },
                "--screenshot" => options with { Screenshot = Text() },
                "--open" => options with { Open = Text() },
                "--size" => options with { Size = ParseSize(Text()) },
                "--data" => options with { Data = Text() },
                "--seed" => options with { Seed = (int)Number(0) },
                _ => throw Wrong($"There is no switch '{name}'.", $"Não existe a opção '{name}'."),
            };
        }
        return options;
    }

    /// <summary>
    /// Exactly two parts around a small x, each from 1 to 8192: 540x1080 passes, while 540X1080,
    /// 0x600 and 8193x600 are refused.
    /// </summary>
    static Point ParseSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && Math.Min(w, h) > 0 && Math.Max(w, h) <= LongestSide
            ? new(w, h) : throw Wrong($"--size needs a width and a height up to {LongestSide}, such as 540x1080, not '{text}'.",
                $"--size precisa de uma largura e uma altura até {LongestSide}, como 540x1080, não '{text}'.");

    /// <summary>
    /// Only makes the exception; the callers throw it, which lets them do so in the middle of an
    /// expression.
    /// </summary>
    static FormatException Wrong(string english, string portuguese) => new(SystemLanguage.Say(english, portuguese));
}
