"""The zombies' animation: the clip of each state, and the transitions between states.

A clip's file is "<model or clip file>/<clip>", for example Walk/Move.MoveRun1 or rocky/Throw.
Transitions from any state are tested first, and again for as long as their variables keep their values. So they must test a variable that the target
state resets to 0.
"""
from table import CONTENT, read_tsv, write_table

CLIPS = CONTENT / "Zombies" / "Animation"

IDLE, MOVE, ATTACK, HIT, DEAD, CHANGE, CLIMB_UP, CLIMB_DOWN, JUMP, THROW, BUFF, HOWL, RUN, INCREASE, POWER_HIT, MOVE_BACK, POWER_FAIL, HOWL_BACK, WAITING, JUMP_DOWN = (
    1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 23)
PARTS = ("Head", "BodyUpper", "BodyBelow", "LeftArmUpper", "LeftArmBelow", "RightArmUpper", "RightArmBelow", "LeftLegUpper", "LeftLegBelow", "RightLegUpper",
         "RightLegBelow")
SKILLS = {"Fire": (1, 5, 6), "Ice": (2,), "Lightning": (3,)}
BURNING = {"OnFire1": (7,), "OnFire2": (8,), "OnFire3": (9,)}
SPECIAL = 4                   # ActionSkill of a zombie that died while it appeared, climbed or changed its stance
OTHER_PARTS = range(12, 17)   # parts that a hat, a shield or scenery may report
PUSH_BACK_STRENGTH = 2.       # ActionStrength of a shot that pushes the zombie back


class StateMachine:
    """An animation set: clips, states that play them, and transitions between the states."""

    def __init__(self, name):
        self.name, self.clips, self.states, self.rows = name, [], [], []

    def add_clip(self, name, file, loop):
        self.clips.append((name, file, "Loop" if loop else "Once"))

    def add_state(self, name, clip, kind="None"):
        """Adds a state and returns its number. Several states may share a name."""
        self.states.append((name, [c[0] for c in self.clips].index(clip), kind))
        return len(self.states) - 1

    def state_number(self, state):
        return state if isinstance(state, int) else [name for name, _, _ in self.states].index(state)

    def add_transition(self, source, target, *tests, fade=.15, at_end=False, mode="CrossFade"):
        """Adds a transition, from any state if `source` is None. Tests are (variable, value) or (variable, "!=", value). With `at_end`, it waits for the end of
        the source's clip."""
        source = -1 if source is None else self.state_number(source)
        conditions = [f"<{type(test[-1]).__name__}><{test[0]}><{'==' if len(test) == 2 else test[1]}><{test[-1]:g}>" for test in tests]
        if at_end:
            conditions.append(f"<ExitTime><{source}>")
        self.rows.append((source, self.state_number(target), ",".join(conditions), mode, fade))

    def add_returns(self, *sources, to=0, fade=.2):
        """Adds transitions to the state `to` at the end of the sources' clips."""
        for source in sources:
            self.add_transition(source, to, fade=fade, at_end=True)

    def add_reactions(self, hit, dead, has_burning_clips=True, special=None, has_hits=True):
        """Adds transitions for deaths and hits, by the ability that caused them or the body part that was hit."""
        kinds = {**SKILLS, **(BURNING if has_burning_clips else {"Fire": (1, 5, 6, 7, 8, 9)})}
        for skill, numbers in kinds.items():
            for number in numbers:
                self.add_transition(None, f"{dead}.{skill}", ("CurrentStatus", DEAD), ("ActionSkill", number), fade=.1)
        self.add_transition(None, special or f"{dead}.BodyUpper", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
        for number, part in enumerate(PARTS, 1):
            self.add_transition(None, f"{dead}.{part}", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
        for number in OTHER_PARTS:
            self.add_transition(None, f"{dead}.BodyUpper", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
        if not has_hits:
            return
        for skill, numbers in kinds.items():
            for number in numbers:
                self.add_transition(None, f"{hit}.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
        for number, part in enumerate(PARTS, 1):
            self.add_transition(None, f"{hit}.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
        for number in OTHER_PARTS:
            shield = number == 12 and f"{hit}.Shield" in [name for name, _, _ in self.states]
            self.add_transition(None, f"{hit}.{'Shield' if shield else 'Head'}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)

    def end_hit_reactions(self, hit):
        self.add_returns(*(number for number, (name, _, _) in enumerate(self.states) if name.startswith(hit + ".")))

    def write(self):
        path = "Config/Animation/" + self.name
        write_table(path + "_Animations", [(number, *clip, 0) for number, clip in enumerate(self.clips)])
        write_table(path + "_States", [(number, *state) for number, state in enumerate(self.states)])
        write_table(path + "_Transitions", [(number, *row) for number, row in enumerate(self.rows)])


def human_machine(name, first, types):
    """A set of clips.tsv, in which every clip has a state of the same name. `first` is the idle state."""
    machine = StateMachine(name)
    clips = {row["clip"]: row for row in read_tsv(CLIPS / "clips.tsv") if row["set"] == name}
    for clip in sorted(clips, key=lambda c: c != first):
        machine.add_clip("Idle" if clip == first else clip, f"{name}/{clip}", clips[clip]["loop"] == "loop")
    for clip in sorted(clips, key=lambda c: c != first):
        row = clips[clip]
        kind = types.get(clip)
        if kind is None:
            kind = f"Move|{row['speed']}" if row["speed"] else f"Attack|{row['moments']}" if row["moments"] else \
                "BeHit" if clip.startswith("BeHit") else "Dead" if clip.startswith("Dead") else "None"
        machine.add_state(clip, "Idle" if clip == first else clip, kind)
    return machine


def creature_machine(file, name):
    """A set from the list of states that is stored beside a creature's model."""
    machine = StateMachine(name)
    rows = read_tsv(CLIPS / (file + ".tsv"))
    for row in rows:
        if row["clip"] not in [clip for clip, _, _ in machine.clips]:
            machine.add_clip(row["clip"], f"{file}/{row['clip']}", row["wrap"] == "Loop")
    for row in rows:
        machine.add_state(row["state"], row["clip"], row["type"] or "None")
    return machine


def write_walk():
    appear = {f"Appear.{kind}": "Appear" + kind for kind in (
        "CreepOut", "ClimbUp", "FallDown", "JumpLeft", "JumpRight", "JumpWindow1", "JumpWindow2", "JumpWindow3", "JumpWindow4", "JumpTube", "JumpContainer",
        "JumpLancan")}
    machine = human_machine("Walk", "Normal.Idle", {**appear, "Normal.Idle": "Idle", "Normal.Throw": "Throw|0.518", "Normal.BeforeCrawl": "ChangeState"})
    gaits = [f"Move.{name}{number}" for name in ("MoveWalk", "MoveWalkFast", "MoveRun") for number in (1, 2, 3)]
    sources = ["Normal.Idle", *gaits]

    for number, (part, variant) in enumerate((part, variant) for part in ("Head", "BodyUpper") for variant in (1, 2, 3)):
        machine.add_transition(None, f"Dead.{part}{variant}", ("CurrentStatus", DEAD), ("ActionSkill", 0), ("DeadType", number + 1), fade=.1)
    for skill, numbers in {**SKILLS, **BURNING}.items():
        for number in numbers:
            machine.add_transition(None, f"Dead.{skill}", ("CurrentStatus", DEAD), ("ActionSkill", number), fade=.1)
    machine.add_transition(None, "Dead.SpecState", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
    for number, part in enumerate(PARTS, 1):
        machine.add_transition(None, "Dead." + part + ("1" if number < 3 else ""), ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)
    for number in OTHER_PARTS:
        machine.add_transition(None, "Dead.BodyUpper1", ("CurrentStatus", DEAD), ("ActionPart", number), fade=.1)

    machine.add_transition(None, "Normal.BeforeCrawl", ("CurrentStatus", CHANGE), ("NextState", 2))
    for skill, numbers in {**SKILLS, **BURNING}.items():
        for number in numbers:
            machine.add_transition(None, f"BeHit.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
    for number, part in enumerate(PARTS, 1):
        limb = part.replace("Upper", "").replace("Below", "")
        machine.add_transition(None, f"BeHit.Thrown{limb}", ("CurrentStatus", HIT), ("ActionPart", number), ("ActionStrength", PUSH_BACK_STRENGTH), fade=.08)
        machine.add_transition(None, f"BeHit.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    for number in OTHER_PARTS:
        machine.add_transition(None, "BeHit.Head", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    attacks = {1: "LeftHandDown", 2: "LeftHandUp", 3: "RightHandDown", 4: "RightHandUp", 5: "Head", 11: "RightHandStick"}
    for number, name in attacks.items():
        machine.add_transition(None, f"Attack.{name}", ("CurrentStatus", ATTACK), ("AttackType", number))
    machine.add_transition(None, "Normal.Throw", ("CurrentStatus", THROW), ("AttackType", "!=", 0))
    machine.add_transition(None, "Normal.Buff", ("CurrentStatus", BUFF), ("AttackType", "!=", 0))
    machine.add_transition(None, "Move.JumpNow", ("CurrentStatus", JUMP_DOWN), ("JumpType", 1))
    machine.add_transition(None, "Move.StepUpFenceAndJump", ("CurrentStatus", JUMP_DOWN), ("JumpType", 2))

    for source in sources:
        for number, gait in enumerate(gaits, 1):
            if gait != source:
                machine.add_transition(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Normal.Idle":
            machine.add_transition(source, "Normal.Idle", ("CurrentStatus", IDLE), fade=.25)
        machine.add_transition(source, "Normal.JumpBegin", ("CurrentStatus", JUMP))
        machine.add_transition(source, "Normal.ClimbDown", ("CurrentStatus", CLIMB_DOWN))
        machine.add_transition(source, "Normal.ClimbUp", ("CurrentStatus", CLIMB_UP))
    machine.add_returns("Normal.JumpBegin", to="Normal.JumpEnd", fade=.05)
    machine.add_returns("Normal.ClimbDown", to="Normal.Waiting", fade=.1)
    machine.add_transition("Normal.Waiting", "Normal.ClimbUp", ("CurrentStatus", CLIMB_UP), fade=.1)
    machine.add_returns("Normal.BeforeCrawl", to="Normal.CrawlIdle", fade=.1)
    machine.add_returns("Normal.JumpEnd", "Normal.ClimbUp", "Normal.Throw", "Normal.Buff", "Move.JumpNow", "Move.StepUpFenceAndJump",
                        *(f"Attack.{name}" for name in attacks.values()), *appear)
    machine.end_hit_reactions("BeHit")
    machine.write()


def add_simple_states(machine, idle, move, attacks, hit, dead, **reactions):
    """Adds the transitions between idling, walking and attacking that most kinds have. `attacks`: number of the attack -> state; 0 stands for any."""
    machine.add_reactions(hit, dead, **reactions)
    for number, name in attacks.items():
        machine.add_transition(None, name, ("CurrentStatus", ATTACK), ("AttackType", number) if number else ("AttackType", "!=", 0))
    machine.add_transition(idle, move, ("CurrentStatus", MOVE), fade=.2)
    machine.add_transition(move, idle, ("CurrentStatus", IDLE), fade=.2)
    machine.add_returns(*dict.fromkeys(attacks.values()))
    machine.end_hit_reactions(hit)


def write_crawl():
    machine = human_machine("Crawl", "Crawl.Idle", {"Crawl.Idle": "Idle"})
    add_simple_states(machine, "Crawl.Idle", "Crawl.Move", {1: "CrawlAttack.LeftHand", 2: "CrawlAttack.RightHand"}, "BeHitCrawl", "DeadCrawl")
    machine.write()


def write_ceiling():
    machine = human_machine("CrawlCeiling", "CrawlCeiling.Idle", {"CrawlCeiling.Idle": "Idle"})
    add_simple_states(machine, "CrawlCeiling.Idle", "CrawlCeiling.Move", {0: "CrawlCeiling.Attack"}, "BeHitCC", "DeadCC")
    machine.write()


def write_shield():
    machine = human_machine("BringShield", "BringShield.Idle", {"BringShield.Idle": "Idle", "BringShield.BeforeCrawl": "ChangeState"})
    machine.add_transition(None, "BringShield.BeforeCrawl", ("CurrentStatus", CHANGE), ("NextState", 2))
    machine.add_transition(None, "BringShield.NormalIde", ("CurrentStatus", CHANGE), ("NextState", 1))
    add_simple_states(machine, "BringShield.Idle", "BringShield.Move", {0: "BringShield.Attack"}, "BeHitBS", "DeadBS")
    machine.add_returns("BringShield.BeforeCrawl", to="BringShield.CrawlIde", fade=.1)
    machine.write()


def write_scientist():
    machine = human_machine("Scientist", "Normal.Idle", {"Normal.Idle": "Idle", "Appear.ClimbUp": "AppearClimbUp"})
    machine.add_transition(None, "Dead.SpecState", ("CurrentStatus", DEAD), ("ActionSkill", SPECIAL), fade=.1)
    machine.add_transition(None, "Dead", ("CurrentStatus", DEAD), ("ActionPart", "!=", 0), fade=.1)
    machine.add_transition(None, "Dead", ("CurrentStatus", DEAD), ("ActionSkill", "!=", 0), fade=.1)
    for skill, numbers in {**SKILLS, "OnFire1": (7, 8, 9)}.items():
        for number in numbers:
            machine.add_transition(None, f"BeHit.{skill}", ("CurrentStatus", HIT), ("ActionSkill", number), fade=.1)
    parts = ("Head", "Body", "Body", "LeftArm", "LeftArm", "RightArm", "RightArm", "LeftLeg", "LeftLeg", "RightLeg", "RightLeg", *["Body"] * 5)
    for number, part in enumerate(parts, 1):
        machine.add_transition(None, f"BeHit.{part}", ("CurrentStatus", HIT), ("ActionPart", number), fade=.08)
    machine.add_transition(None, "Attack", ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
    gaits = {1: "Move.MoveWalk1", 4: "Move.MoveWalkFast1", 7: "Move.MoveRun1"}
    for source in ("Normal.Idle", *gaits.values()):
        for number, gait in gaits.items():
            if gait != source:
                machine.add_transition(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Normal.Idle":
            machine.add_transition(source, "Normal.Idle", ("CurrentStatus", IDLE), fade=.25)
    machine.add_returns("Attack", "Appear.ClimbUp")
    machine.end_hit_reactions("BeHit")
    machine.write()


def write_animals():
    for file, name, hit, dead in (("dog", "Dog", "BeHitDog", "DeadDog"), ("bat", "Desmodus", "BeHitCC", "DeadCC"),
                                  ("boomer", "Boomer", "BeHitBoomer", "DeadBoomer")):
        machine = creature_machine(file, name)
        add_simple_states(machine, f"{name}.Idle", f"{name}.Move", {0: f"{name}.Attack"}, hit, dead, has_burning_clips=False)
        machine.write()
    machine = creature_machine("toad", "Toad")
    add_simple_states(machine, "Toad.Idle", "Toad.Move", {0: "Toad.Attack"}, "BeHitToad", "DeadToad", has_burning_clips=False)
    machine.add_returns("Toad.ToEarth", "Toad.Stand")
    machine.write()


def write_rocky():
    """
    Walks a few steps, stops and throws a stone; attacks once he is in front of the player. Each break of his armour pushes him back by
    about two loops of his walk. If he walked for longer before a throw, he would hardly ever throw.
    """
    machine = creature_machine("rocky", "Boss")
    first = machine.state_number("Boss.Move")
    second = machine.add_state("Boss.Move", "Move", machine.states[first][2])
    machine.add_reactions("BeHitBoss", "DeadBoss", has_burning_clips=False)
    machine.add_transition(None, "Boss.AttackLeftHand", ("CurrentStatus", ATTACK), ("AttackType", 1))
    machine.add_transition(None, "Boss.AttackRightHand", ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
    machine.add_transition("Boss.Idle", first, ("CurrentStatus", MOVE), fade=.25)
    for loop in first, second:
        machine.add_transition(loop, "Boss.Idle", ("CurrentStatus", IDLE), fade=.25)
    machine.add_transition(first, second, fade=0, at_end=True, mode="Blend")        # the clip continues, because a new start would interrupt a step
    machine.add_transition(second, "Boss.Throw", fade=.2, at_end=True)
    machine.add_returns("Boss.Throw", "Boss.AttackLeftHand", "Boss.AttackRightHand", fade=.25)
    machine.end_hit_reactions("BeHitBoss")
    machine.write()


def write_troll():
    """At the end of his route he attacks three times, then gathers strength for a charged attack."""
    machine = creature_machine("troll", "Troll")
    # the troll reports ten times his speed, and runs at three times the speed that he reports
    factor = {"Troll.Move": 15, "Troll.Run": 15, "Troll.MoveBack": 15}
    machine.states = [(name, clip, f"Move|{factor[name]}" if name in factor else kind) for name, clip, kind in machine.states]
    idles = [0, machine.add_state("Troll.Idle", "Idle", "Idle"), machine.add_state("Troll.Idle", "Idle", "Idle"),
             machine.add_state("Troll.Idle", "WaitingToAttack")]
    attacks = [machine.state_number("Troll.Attack")] + [machine.add_state("Troll.Attack", "Attack", machine.states[machine.state_number("Troll.Attack")][2])
                                                        for _ in range(2)]
    machine.add_reactions("Troll.Behit", "Troll.Dead", has_burning_clips=False)
    for number, attack in enumerate(attacks):
        machine.add_transition(idles[number], attack, ("CurrentStatus", ATTACK), ("AttackType", "!=", 0))
        machine.add_returns(attack, to=idles[number + 1])
    machine.add_returns(idles[3], to="Troll.Increase", fade=.1)
    machine.add_transition("Troll.Increase", "Troll.PowHit", ("CurrentStatus", POWER_HIT), fade=.1)
    machine.add_transition("Troll.Increase", "Troll.PowFail", ("CurrentStatus", POWER_FAIL), fade=.1)
    machine.add_returns("Troll.PowHit")
    for idle in idles[:3]:
        machine.add_transition(idle, "Troll.Move", ("CurrentStatus", MOVE), fade=.25)
        machine.add_transition(idle, "Troll.Run", ("CurrentStatus", RUN), fade=.25)
    machine.add_transition("Troll.Move", "Troll.Howl", ("CurrentStatus", HOWL))
    machine.add_transition("Troll.Howl", "Troll.Run", ("CurrentStatus", RUN), at_end=True)
    machine.add_transition("Troll.Run", "Troll.WaitingToAttack", ("CurrentStatus", WAITING))
    machine.add_transition("Troll.WaitingToAttack", 0, ("CurrentStatus", IDLE), at_end=True)
    machine.add_transition("Troll.PowFail", "Troll.MoveBack", ("CurrentStatus", MOVE_BACK), at_end=True)
    machine.add_transition("Troll.MoveBack", "Troll.HowlBack", ("CurrentStatus", HOWL_BACK))
    machine.add_transition("Troll.HowlBack", "Troll.MoveBack", ("CurrentStatus", MOVE_BACK), at_end=True)
    machine.add_transition("Troll.MoveBack", 0, ("CurrentStatus", IDLE), fade=.25)
    machine.end_hit_reactions("Troll.Behit")
    machine.write()


def write_butcher():
    machine = creature_machine("butcher", "Butcher")
    gaits = {"Butcher.MoveBack": (1,), "Butcher.Walk": (2, 3), "Butcher.MoveSlow": (4, 5, 6), "Butcher.Move": (7,), "Butcher.MoveNor": (8, 9),
             "Butcher.MoveAttack": (10,)}
    # he always reports his running speed
    machine.states = [(name, clip, "Move|4.5" if name in gaits else "AppearAngry" if name == "Butcher.AppearAngry" else kind)
                      for name, clip, kind in machine.states]
    machine.add_transition(None, "Butcher.Dead", ("CurrentStatus", DEAD), ("ActionPart", "!=", 0), fade=.1)
    machine.add_transition(None, "Butcher.Dead", ("CurrentStatus", DEAD), ("ActionSkill", "!=", 0), fade=.1)
    machine.add_transition(None, "Butcher.BeHit1", ("CurrentStatus", HIT), ("ActionSkill", 10), fade=.1)
    machine.add_transition(None, "Butcher.BeHit2", ("CurrentStatus", HIT), ("ActionSkill", 11), fade=.1)
    for number, name in ((6, "AttackKnife1"), (7, "AttackKnife1"), (8, "AttackGun1"), (9, "AttackGun2")):
        machine.add_transition(None, f"Butcher.{name}", ("CurrentStatus", ATTACK), ("AttackType", number))
    machine.add_transition(None, "Butcher.Howl", ("CurrentStatus", HOWL))
    for source in ("Butcher.Idle", *gaits):
        for gait, numbers in gaits.items():
            for number in numbers if gait != source else ():
                machine.add_transition(source, gait, ("CurrentStatus", MOVE), ("MoveType", number), fade=.25)
        if source != "Butcher.Idle":
            machine.add_transition(source, "Butcher.Idle", ("CurrentStatus", IDLE), fade=.25)
    machine.add_transition("Butcher.Howl", "Butcher.MoveAttack", ("CurrentStatus", MOVE), at_end=True)
    machine.add_returns("Butcher.AppearJump", "Butcher.AppearAngry", "Butcher.AttackKnife1", "Butcher.AttackGun1", "Butcher.AttackGun2", "Butcher.BeHit1",
                        "Butcher.BeHit2")
    machine.write()


def build():
    write_table("Config/Animation/Variables", [(name, "int") for name in (
        "CurrentStatus", "AttackType", "ActionPart", "ActionSkill", "DeadType", "AppearType", "MoveType", "CurrentState", "NextState", "JumpType")]
                + [("ActionStrength", "float"), ("Speed", "float")])
    for write_set in (write_walk, write_crawl, write_ceiling, write_shield, write_scientist, write_animals, write_rocky, write_troll, write_butcher):
        write_set()


if __name__ == "__main__":
    build()
