"""The zombies' animation: the clip of each state, and the transitions between states.

A clip's file is "<model or clip file>/<clip>", for example Walk/Move.MoveRun1 or rocky/Throw.
Transitions from any state come first and remain possible while their variables keep their values. They must therefore test one that the target
state resets to 0.
"""
from table import CONTENT, read_lines, write

CLIPS = CONTENT / "Zombies" / "Animation"

IDLE, MOVE, ATTACK, HIT, DEAD, CHANGE, CLIMB_UP, CLIMB_DOWN, JUMP, THROW, BUFF, HOWL, RUN, INCREASE, POWER_HIT, MOVE_BACK, POWER_FAIL, HOWL_BACK, WAITING, JUMP_DOWN = (
    1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 23)
PARTS = ("Head", "BodyUpper", "BodyBelow", "LeftArmUpper", "LeftArmBelow", "RightArmUpper", "RightArmBelow", "LeftLegUpper", "LeftLegBelow", "RightLegUpper",
         "RightLegBelow")
SKILLS = {"Fire": (1, 5, 6), "Ice": (2,), "Lightning": (3,)}
BURNING = {"OnFire1": (7,), "OnFire2": (8,), "OnFire3": (9,)}
SPECIAL = 4                    # died while it appeared, climbed or changed its stance
OTHER_PARTS = range(12, 17)    # parts that a hat, a shield or scenery may report
STRONG = 2.                    # AnimStrength of a shot that throws the zombie back


class Machine:
    def __init__(self, name):
        self.name, self.clips, self.states, self.rows = name, [], [], []

    def clip(self, name, file, loop):
        self.clips.append((name, file, "Loop" if loop else "Once"))

    def state(self, name, clip, kind="None"):
        """Adds a state. Several states may share a name; rows refer to the number."""
        self.states.append((name, [c[0] for c in self.clips].index(clip), kind))
        return len(self.states) - 1

    def number(self, state):
        return state if isinstance(state, int) else [name for name, _, _ in self.states].index(state)

    def row(self, source, target, *tests, fade=.15, ends=False, mode="CrossFade"):
        """Tests are (variable, value) or (variable, "!=", value). `ends` waits for the end of the source's clip."""
        source = -1 if source is None else self.number(source)
        texts = [f"<{type(test[-1]).__name__}><{test[0]}><{'==' if len(test) == 2 else test[1]}><{test[-1]:g}>" for test in tests]
        if ends:
            texts.append(f"<ExitTime><{source}>")
        self.rows.append((source, self.number(target), ",".join(texts), mode, fade))

    def back(self, *sources, to=0, fade=.2):
        for source in sources:
            self.row(source, to, fade=fade, ends=True)

    def reactions(self, hit, dead, burning=True, special=None, hits=True):
        """Transitions for hits and deaths, by the ability or body part that caused them."""
        kinds = {**SKILLS, **(BURNING if burning else {"Fire": (1, 5, 6, 7, 8, 9)})}
        for skill, numbers in kinds.items():
            for number in numbers:
                self.row(None, f"{dead}.{skill}", ("CurrentStatus", DEAD), ("ActionSkill", number), fade=.1)
        self.row(None, special or f"{dead}.BodyUpper", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
        for number, part in enumerate(PARTS, 1):
            self.row(None, f"{dead}.{part}", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
        for number in OTHER_PARTS:
            self.row(None, f"{dead}.BodyUpper", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
        if not hits:
            return
        for skill, numbers in kinds.items():
            for number in numbers:
                self.row(None, f"{hit}.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
        for number, part in enumerate(PARTS, 1):
            self.row(None, f"{hit}.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
        for number in OTHER_PARTS:
            shield = number == 12 and f"{hit}.Shield" in [name for name, _, _ in self.states]
            self.row(None, f"{hit}.{'Shield' if shield else 'Head'}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)

    def end_hits(self, hit):
        self.back(*(number for number, (name, _, _) in enumerate(self.states) if name.startswith(hit + ".")))

    def write(self):
        path = "Config/Animation/" + self.name
        write(path + "_Animations", [(number, *clip, 0) for number, clip in enumerate(self.clips)])
        write(path + "_States", [(number, *state) for number, state in enumerate(self.states)])
        write(path + "_Transitions", [(number, *row) for number, row in enumerate(self.rows)])


def human(name, first, types):
    """A set whose clips have the same names as its states. `first` is the idle state."""
    machine = Machine(name)
    clips = {row["clip"]: row for row in read_lines(CLIPS / "clips.tsv") if row["set"] == name}
    for clip in sorted(clips, key=lambda c: c != first):
        machine.clip("Idle" if clip == first else clip, f"{name}/{clip}", clips[clip]["loop"] == "loop")
    for clip in sorted(clips, key=lambda c: c != first):
        row = clips[clip]
        kind = types.get(clip)
        if kind is None:
            kind = f"Move|{row['speed']}" if row["speed"] else f"Attack|{row['moments']}" if row["moments"] else \
                "BeHit" if clip.startswith("BeHit") else "Dead" if clip.startswith("Dead") else "None"
        machine.state(clip, "Idle" if clip == first else clip, kind)
    return machine


def creature(file, name):
    """A set from the list of states that is stored beside a creature's model."""
    machine = Machine(name)
    rows = read_lines(CLIPS / (file + ".tsv"))
    for row in rows:
        if row["clip"] not in [clip for clip, _, _ in machine.clips]:
            machine.clip(row["clip"], f"{file}/{row['clip']}", row["wrap"] == "Loop")
    for row in rows:
        machine.state(row["state"], row["clip"], row["type"] or "None")
    return machine


def walk():
    appear = {f"Appear.{kind}": "Appear" + kind for kind in (
        "CreepOut", "ClimbUp", "FallDown", "JumpLeft", "JumpRight", "JumpWindow1", "JumpWindow2", "JumpWindow3", "JumpWindow4", "JumpTube", "JumpContainer",
        "JumpLancan")}
    m = human("Walk", "Normal.Idle", {**appear, "Normal.Idle": "Idle", "Normal.Throw": "Throw|0.518", "Normal.BeforeCrawl": "ChangeState"})
    gaits = [f"Move.{name}{number}" for name in ("MoveWalk", "MoveWalkFast", "MoveRun") for number in (1, 2, 3)]
    stands = ["Normal.Idle", *gaits]

    for number, (part, take) in enumerate((part, take) for part in ("Head", "BodyUpper") for take in (1, 2, 3)):
        m.row(None, f"Dead.{part}{take}", ("CurrentStatus", DEAD), ("ActionSkill", 0), ("DeadType", number + 1), fade=.1)
    for skill, numbers in {**SKILLS, **BURNING}.items():
        for number in numbers:
            m.row(None, f"Dead.{skill}", ("CurrentStatus", DEAD), ("ActionSkill", number), fade=.1)
    m.row(None, "Dead.SpecState", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
    for number, part in enumerate(PARTS, 1):
        m.row(None, "Dead." + part + ("1" if number < 3 else ""), ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
    for number in OTHER_PARTS:
        m.row(None, "Dead.BodyUpper1", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)

    m.row(None, "Normal.BeforeCrawl", ("CurrentStatus", CHANGE), ("NextState", 2))
    for skill, numbers in {**SKILLS, **BURNING}.items():
        for number in numbers:
            m.row(None, f"BeHit.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
    for number, part in enumerate(PARTS, 1):
        thrown = part.replace("Upper", "").replace("Below", "")
        m.row(None, f"BeHit.Thrown{thrown}", ("CurrentStatus", HIT), ("ActionPart", number), ("ActionStrength", STRONG), fade=.08)
        m.row(None, f"BeHit.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    for number in OTHER_PARTS:
        m.row(None, "BeHit.Head", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    attacks = {1: "LeftHandDown", 2: "LeftHandUp", 3: "RightHandDown", 4: "RightHandUp", 5: "Head", 11: "RightHandStick"}
    for number, name in attacks.items():
        m.row(None, f"Attack.{name}", ("CurrentStatus", ATTACK), ("AttackType", number))
    m.row(None, "Normal.Throw", ("CurrentStatus", THROW), ("AttackType", "!=", 0))
    m.row(None, "Normal.Buff", ("CurrentStatus", BUFF), ("AttackType", "!=", 0))
    m.row(None, "Move.JumpNow", ("CurrentStatus", JUMP_DOWN), ("JumpType", 1))
    m.row(None, "Move.StepUpFenceAndJump", ("CurrentStatus", JUMP_DOWN), ("JumpType", 2))

    for source in stands:
        for number, gait in enumerate(gaits, 1):
            if gait != source:
                m.row(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Normal.Idle":
            m.row(source, "Normal.Idle", ("CurrentStatus", IDLE), fade=.25)
        m.row(source, "Normal.JumpBegin", ("CurrentStatus", JUMP))
        m.row(source, "Normal.ClimbDown", ("CurrentStatus", CLIMB_DOWN))
        m.row(source, "Normal.ClimbUp", ("CurrentStatus", CLIMB_UP))
    m.back("Normal.JumpBegin", to="Normal.JumpEnd", fade=.05)
    m.back("Normal.ClimbDown", to="Normal.Waiting", fade=.1)
    m.row("Normal.Waiting", "Normal.ClimbUp", ("CurrentStatus", CLIMB_UP), fade=.1)
    m.back("Normal.BeforeCrawl", to="Normal.CrawlIdle", fade=.1)
    m.back("Normal.JumpEnd", "Normal.ClimbUp", "Normal.Throw", "Normal.Buff", "Move.JumpNow", "Move.StepUpFenceAndJump",
           *(f"Attack.{name}" for name in attacks.values()), *appear)
    m.end_hits("BeHit")
    m.write()


def simple(m, idle, move, attacks, hit, dead, **reactions):
    """Standing, walking and attacking, as most kinds do. `attacks`: number of the attack -> state."""
    m.reactions(hit, dead, **reactions)
    for number, name in attacks.items():
        m.row(None, name, ("CurrentStatus", ATTACK), ("AttackType", number) if number else ("AttackType", "!=", 0))
    m.row(idle, move, ("CurrentStatus", MOVE), fade=.2)
    m.row(move, idle, ("CurrentStatus", IDLE), fade=.2)
    m.back(*dict.fromkeys(attacks.values()))
    m.end_hits(hit)


def crawl():
    m = human("Crawl", "Crawl.Idle", {"Crawl.Idle": "Idle"})
    simple(m, "Crawl.Idle", "Crawl.Move", {1: "CrawlAttack.LeftHand", 2: "CrawlAttack.RightHand"}, "BeHitCrawl", "DeadCrawl")
    m.write()


def ceiling():
    m = human("CrawlCeiling", "CrawlCeiling.Idle", {"CrawlCeiling.Idle": "Idle"})
    simple(m, "CrawlCeiling.Idle", "CrawlCeiling.Move", {0: "CrawlCeiling.Attack"}, "BeHitCC", "DeadCC")
    m.write()


def shield():
    m = human("BringShield", "BringShield.Idle", {"BringShield.Idle": "Idle", "BringShield.BeforeCrawl": "ChangeState"})
    m.row(None, "BringShield.BeforeCrawl", ("CurrentStatus", CHANGE), ("NextState", 2))
    m.row(None, "BringShield.NormalIde", ("CurrentStatus", CHANGE), ("NextState", 1))
    simple(m, "BringShield.Idle", "BringShield.Move", {0: "BringShield.Attack"}, "BeHitBS", "DeadBS")
    m.back("BringShield.BeforeCrawl", to="BringShield.CrawlIde", fade=.1)
    m.write()


def scientist():
    m = human("Scientist", "Normal.Idle", {"Normal.Idle": "Idle", "Appear.ClimbUp": "AppearClimbUp"})
    m.row(None, "Dead.SpecState", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
    m.row(None, "Dead", ("CurrentStatus", DEAD), ("ActionPart", "!=", 0), fade=.1)
    m.row(None, "Dead", ("CurrentStatus", DEAD), ("ActionSkill", "!=", 0), fade=.1)
    for skill, numbers in {**SKILLS, "OnFire1": (7, 8, 9)}.items():
        for number in numbers:
            m.row(None, f"BeHit.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
    short = ("Head", "Body", "Body", "LeftArm", "LeftArm", "RightArm", "RightArm", "LeftLeg", "LeftLeg", "RightLeg", "RightLeg", *["Body"] * 5)
    for number, part in enumerate(short, 1):
        m.row(None, f"BeHit.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    m.row(None, "Attack", ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
    gaits = {1: "Move.MoveWalk1", 4: "Move.MoveWalkFast1", 7: "Move.MoveRun1"}
    for source in ("Normal.Idle", *gaits.values()):
        for number, gait in gaits.items():
            if gait != source:
                m.row(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Normal.Idle":
            m.row(source, "Normal.Idle", ("CurrentStatus", IDLE), fade=.25)
    m.back("Attack", "Appear.ClimbUp")
    m.end_hits("BeHit")
    m.write()


def animals():
    for file, name, hit, dead in (("dog", "Dog", "BeHitDog", "DeadDog"), ("bat", "Desmodus", "BeHitCC", "DeadCC"), ("boomer", "Boomer", "BeHitBoomer", "DeadBoomer")):
        m = creature(file, name)
        simple(m, f"{name}.Idle", f"{name}.Move", {0: f"{name}.Attack"}, hit, dead, burning=False)
        m.write()
    m = creature("toad", "Toad")
    simple(m, "Toad.Idle", "Toad.Move", {0: "Toad.Attack"}, "BeHitToad", "DeadToad", burning=False)
    m.back("Toad.ToEarth", "Toad.Stand")
    m.write()


def rocky():
    """Walks a few steps, stops and throws a stone; attacks once he is in front of the player."""
    m = creature("rocky", "Boss")
    steps = [m.number("Boss.Move")] + [m.state("Boss.Move", "Move", m.states[m.number("Boss.Move")][2]) for _ in range(3)]
    m.reactions("BeHitBoss", "DeadBoss", burning=False)
    m.row(None, "Boss.AttackLeftHand", ("CurrentStatus", ATTACK), ("AttackType", 1))
    m.row(None, "Boss.AttackRightHand", ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
    m.row("Boss.Idle", steps[0], ("CurrentStatus", MOVE), fade=.25)
    for number, step in enumerate(steps):
        m.row(step, "Boss.Idle", ("CurrentStatus", IDLE), fade=.25)
        m.row(step, steps[number + 1] if number < 3 else "Boss.Throw", fade=0 if number < 3 else .2, ends=True)
    m.back("Boss.Throw", "Boss.AttackLeftHand", "Boss.AttackRightHand", fade=.25)
    m.end_hits("BeHitBoss")
    m.write()


def troll():
    """At the end of his route he attacks three times, then gathers strength for a charged attack."""
    m = creature("troll", "Troll")
    # the troll reports ten times his speed, and runs at three times the speed that he reports
    factor = {"Troll.Move": 15, "Troll.Run": 15, "Troll.MoveBack": 15}
    m.states = [(name, clip, f"Move|{factor[name]}" if name in factor else kind) for name, clip, kind in m.states]
    idles = [0, m.state("Troll.Idle", "Idle", "Idle"), m.state("Troll.Idle", "Idle", "Idle"), m.state("Troll.Idle", "WaitingToAttack")]
    attacks = [m.number("Troll.Attack")] + [m.state("Troll.Attack", "Attack", m.states[m.number("Troll.Attack")][2]) for _ in range(2)]
    m.reactions("Troll.Behit", "Troll.Dead", burning=False)
    for number, attack in enumerate(attacks):
        m.row(idles[number], attack, ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
        m.back(attack, to=idles[number + 1])
    m.back(idles[3], to="Troll.Increase", fade=.1)
    m.row("Troll.Increase", "Troll.PowHit", ("CurrentStatus", POWER_HIT), fade=.1)
    m.row("Troll.Increase", "Troll.PowFail", ("CurrentStatus", POWER_FAIL), fade=.1)
    m.back("Troll.PowHit")
    for idle in idles[:3]:
        m.row(idle, "Troll.Move", ("CurrentStatus", MOVE), fade=.25)
        m.row(idle, "Troll.Run", ("CurrentStatus", RUN), fade=.25)
    m.row("Troll.Move", "Troll.Howl", ("CurrentStatus", HOWL))
    m.row("Troll.Howl", "Troll.Run", ("CurrentStatus", RUN), ends=True)
    m.row("Troll.Run", "Troll.WaitingToAttack", ("CurrentStatus", WAITING))
    m.row("Troll.WaitingToAttack", 0, ("CurrentStatus", IDLE), ends=True)
    m.row("Troll.PowFail", "Troll.MoveBack", ("CurrentStatus", MOVE_BACK), ends=True)
    m.row("Troll.MoveBack", "Troll.HowlBack", ("CurrentStatus", HOWL_BACK))
    m.row("Troll.HowlBack", "Troll.MoveBack", ("CurrentStatus", MOVE_BACK), ends=True)
    m.row("Troll.MoveBack", 0, ("CurrentStatus", IDLE), fade=.25)
    m.end_hits("Troll.Behit")
    m.write()


def butcher():
    m = creature("butcher", "Butcher")
    gaits = {"Butcher.MoveBack": (1,), "Butcher.Walk": (2, 3), "Butcher.MoveSlow": (4, 5, 6), "Butcher.Move": (7,), "Butcher.MoveNor": (8, 9),
             "Butcher.MoveAttack": (10,)}
    # he always reports his running speed
    m.states = [(name, clip, "Move|4.5" if name in gaits else "AppearAngry" if name == "Butcher.AppearAngry" else kind) for name, clip, kind in m.states]
    m.row(None, "Butcher.Dead", ("CurrentStatus", DEAD), ("ActionPart", "!=", 0), fade=.1)
    m.row(None, "Butcher.Dead", ("CurrentStatus", DEAD), ("ActionSkill", "!=", 0), fade=.1)
    m.row(None, "Butcher.BeHit1", ("CurrentStatus", HIT), ("ActionSkill", 10), fade=.1)
    m.row(None, "Butcher.BeHit2", ("CurrentStatus", HIT), ("ActionSkill", 11), fade=.1)
    for number, name in ((6, "AttackKnife1"), (7, "AttackKnife1"), (8, "AttackGun1"), (9, "AttackGun2")):
        m.row(None, f"Butcher.{name}", ("CurrentStatus", ATTACK), ("AttackType", number))
    m.row(None, "Butcher.Howl", ("CurrentStatus", HOWL))
    for source in ("Butcher.Idle", *gaits):
        for gait, numbers in gaits.items():
            for number in numbers if gait != source else ():
                m.row(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Butcher.Idle":
            m.row(source, "Butcher.Idle", ("CurrentStatus", IDLE), fade=.25)
    m.row("Butcher.Howl", "Butcher.MoveAttack", ("CurrentStatus", MOVE), ends=True)
    m.back("Butcher.AppearJump", "Butcher.AppearAngry", "Butcher.AttackKnife1", "Butcher.AttackGun1", "Butcher.AttackGun2", "Butcher.BeHit1", "Butcher.BeHit2")
    m.write()


def build():
    write("Config/Animation/Variables", [(name, "int") for name in (
        "CurrentStatus", "AttackType", "ActionPart", "ActionSkill", "DeadType", "AppearType", "MoveType", "CurrentState", "NextState", "JumpType")]
        + [("ActionStrength", "float"), ("Speed", "float")])
    for part in (walk, crawl, ceiling, shield, scientist, animals, rocky, troll, butcher):
        part()


if __name__ == "__main__":
    build()
